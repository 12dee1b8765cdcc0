using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>The pigeons that help the runner.</summary>
public interface IPigeonManager
{
    /// <summary>Calls the pigeon and takes the pickup off the track.</summary>
    void PickUpPigeon(LaneObjectPigeon pigeon, Road road, Transform character);

    /// <summary>The pigeon to put in the place of the spawner, or null for none.</summary>
    LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance);
}
