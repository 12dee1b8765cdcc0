namespace Talvo.Track;

/// <summary>Describes a world part by its start, loop and end segments.</summary>
public interface LevelPartSetup
{
    /// <summary>Whether the main part resumes at <see cref="EndPosition"/> after this part.</summary>
    bool HasEndPosition { get; }
    SegmentPosition EndPosition { get; }
    SegmentSetup[] StartSegments { get; }
    SegmentSetup[] LoopSegments { get; }
    SegmentSetup[] EndSegments { get; }
}
