namespace Talvo.Track;

/// <summary>A position in a world part.</summary>
public record struct SegmentPosition(WorldPartSequence Sequence, int Index)
{
    public static SegmentPosition operator ++(SegmentPosition position) => position with { Index = position.Index + 1 };
}
