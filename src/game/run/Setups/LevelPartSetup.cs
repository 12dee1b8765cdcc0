namespace Talvo.Track;

/// <summary>One stretch of track: segments that begin it, that repeat, and that end it.</summary>
public interface LevelPartSetup
{
    /// <summary>Whether the main part goes on at <see cref="EndPosition"/> after this one.</summary>
    bool HasEndPosition { get; }
    SegmentPosition EndPosition { get; }
    SegmentSetup[] StartSegments { get; }
    SegmentSetup[] LoopSegments { get; }
    SegmentSetup[] EndSegments { get; }
}
