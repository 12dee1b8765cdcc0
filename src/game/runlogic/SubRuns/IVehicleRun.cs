using Talvo.Track;

namespace Talvo.GameLogic;

/// <summary>The part of a run spent in a vehicle.</summary>
public interface IVehicleRun
{
    /// <summary>Returns null if no pickup spawns.</summary>
    LaneObjectSpawner? GetNextPickupToSpawn(LaneObjectSpawner spawner, string segmentGuid, float distance);
}
