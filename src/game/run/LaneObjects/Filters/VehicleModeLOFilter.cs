using Talvo.GameLogic;

namespace Talvo.Track;

/// <summary>Lets the vehicle ride choose the pickup to spawn.</summary>
public class VehicleModeLOFilter(IVehicleRun run) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PowerupGeneralCarMode";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        run.GetNextPickupToSpawn(spawner, segmentGuid, distance);
}
