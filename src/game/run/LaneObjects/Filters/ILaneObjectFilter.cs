namespace Talvo.Track;

/// <summary>Decides for one name in schemes what comes in its place.</summary>
public interface ILaneObjectFilter
{
    string GetFilteredLaneObjectName();

    /// <summary>Null for nothing; what belongs to the spawner then does not come either.</summary>
    /// <param name="segmentGuid">The same for all spawners that come together.</param>
    /// <param name="distance">How far the runner will have run there.</param>
    LaneObjectSpawner? Filter(LaneObjectSpawner spawner, string segmentGuid, float distance);
}
