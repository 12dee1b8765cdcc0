using Talvo.Powerups;

namespace Talvo.Track;

/// <summary>Spawns a suitcase when an item drop is due.</summary>
public class PowerupLOFilter(PowerupManager manager) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PowerupGeneral";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        manager.GetNextPowerup(spawner, segmentGuid, distance);
}
