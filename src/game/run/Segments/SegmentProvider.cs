namespace Talvo.Track;

/// <summary>One place in a stretch of track: draws the segment that comes there.</summary>
public interface SegmentProvider
{
    void SetManager(SegmentProviderManager manager);

    /// <summary>Null when nothing comes this time.</summary>
    Segment? GetSegment();
}
