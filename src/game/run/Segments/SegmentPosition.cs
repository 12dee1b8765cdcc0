namespace Talvo.Track;

/// <summary>A place in a stretch of track.</summary>
public record struct SegmentPosition(WorldPartSequence Sequence, int Index)
{
    public static SegmentPosition operator ++(SegmentPosition position) => position with { Index = position.Index + 1 };
}
