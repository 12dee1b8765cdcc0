namespace Talvo.Track;

/// <summary>State shared by a run's segment providers: the difficulty, the recent segments and the random generator.</summary>
public interface SegmentProviderManager
{
    void SetWorldDataSet(WorldDataSet dataSet);
    void SetDifficulty(float difficulty);
    void AddSpawnedSegment(uint roadId, uint schemeId);

    /// <summary>Narrows the groups to the segments that may be spawned now.</summary>
    void FilterSegments(ref HashSet<SegmentGroup> groups);
    Random GetRandom();
}
