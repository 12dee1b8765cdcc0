namespace Talvo.Track;

/// <summary>Leaves out the time extensions of missions.</summary>
public class TimeExtensionLOFilter : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_Mission_Time_Extension";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) => null;
}
