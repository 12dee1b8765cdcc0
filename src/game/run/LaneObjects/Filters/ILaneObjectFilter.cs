namespace Talvo.Track;

/// <summary>Replaces the spawners that have a given lane-object name.</summary>
public interface ILaneObjectFilter
{
    string GetFilteredLaneObjectName();

    /// <summary>Returns the replacement, or null to skip the spawner and its children.</summary>
    /// <param name="segmentGuid">Shared by all spawners of one segment.</param>
    /// <param name="distance">Run distance at the spawner's position.</param>
    LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance);
}
