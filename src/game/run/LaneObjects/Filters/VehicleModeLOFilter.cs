using Talvo.GameLogic;

namespace Talvo.Track;

/// <summary>Lets the ride choose what is to be collected on the way.</summary>
public class VehicleModeLOFilter(IVehicleRun run) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PowerupGeneralCarMode";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        run.GetNextPickupToSpawn(spawner, segmentGuid, distance);
}
