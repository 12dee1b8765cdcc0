/*
 * Drops each spawner passed to it, along with its children, by returning null whatever the segment
 * or distance.
 */
namespace Talvo.Track;

/// <summary>Removes mission time extensions.</summary>
public class TimeExtensionLOFilter : ILaneObjectFilter
{
    public string GetFilteredLaneObjectName() => "LO_Mission_Time_Extension";

    public LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance) => null;
}
