namespace Talvo.Track;

/// <summary>Selects the segment for one slot of a world part.</summary>
public interface SegmentProvider
{
    void SetManager(SegmentProviderManager manager);

    /// <summary>Returns null if the slot is skipped.</summary>
    Segment? GetSegment();
}
