namespace Talvo.Track;

/// <summary>What all providers of a run have in common: its difficulty, its memory of what came last, its chance.</summary>
public interface SegmentProviderManager
{
    void SetWorldDataSet(WorldDataSet dataSet);
    void SetDifficulty(float difficulty);
    void AddSpawnedSegment(uint roadId, uint schemeId);

    /// <summary>Leaves what may come now.</summary>
    void FilterSegments(ref HashSet<SegmentGroup> groups);
    Random GetRandom();
}
