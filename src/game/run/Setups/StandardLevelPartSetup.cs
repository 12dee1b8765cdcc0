namespace Talvo.Track;

/// <summary>A stretch of track made by code.</summary>
public class StandardLevelPartSetup : LevelPartSetup
{
    public bool HasEndPosition { get; set; }
    public SegmentPosition EndPosition { get; set; }
    public SegmentSetup[] StartSegments { get; set; } = [];
    public SegmentSetup[] LoopSegments { get; set; } = [];
    public SegmentSetup[] EndSegments { get; set; } = [];
}
