using Talvo.Bosses;

namespace Talvo.Track;

/// <summary>Lets the pigeons choose which of them comes.</summary>
public class PigeonLOFilter(IPigeonManager manager) : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_PigeonGeneral";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        manager.GetNextPigeon(spawner, distance);
}
