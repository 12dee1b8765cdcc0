using Talvo.Track;

namespace Talvo.GameLogic;

/// <summary>The part of a run that is played in a vehicle.</summary>
public interface IVehicleRun
{
    /// <summary>Null for nothing.</summary>
    LaneObjectSpawner? GetNextPickupToSpawn(LaneObjectSpawner spawner, string segmentGuid, float distance);
}
