using Talvo.Bosses;

namespace Talvo.Track;

/// <summary>Lets the pigeon manager choose the pigeon to spawn.</summary>
public class PigeonLOFilter(IPigeonManager manager) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PigeonGeneral";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        manager.GetNextPigeon(spawner, distance);
}
