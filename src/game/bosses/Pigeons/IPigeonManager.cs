using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>Manages the support pigeons of a run.</summary>
public interface IPigeonManager
{
    /// <summary>Activates the pigeon and despawns its pickup.</summary>
    void PickUpPigeon(LaneObjectPigeon loPigeon, Road road, Transform character);

    /// <summary>Returns the pigeon that replaces the spawner, or null.</summary>
    LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance);
}
