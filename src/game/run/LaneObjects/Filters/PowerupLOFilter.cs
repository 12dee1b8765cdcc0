using Talvo.Powerups;

namespace Talvo.Track;

/// <summary>Puts a suitcase where the run has one to give.</summary>
public class PowerupLOFilter(PowerupManager manager) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PowerupGeneral";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        manager.GetNextPowerup(spawner, segmentGuid, distance);
}
