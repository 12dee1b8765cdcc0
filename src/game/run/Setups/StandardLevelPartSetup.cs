/*
 * Holds a part's segments in settable properties; the arrays start empty, so a part can leave out
 * any sequence.
 */
namespace Talvo.Track;

/// <summary>A part setup built in code.</summary>
public class StandardLevelPartSetup : LevelPartSetup
{
    public bool HasEndPosition { get; set; }
    public SegmentPosition EndPosition { get; set; }
    public SegmentSetup[] StartSegments { get; set; } = [];
    public SegmentSetup[] LoopSegments { get; set; } = [];
    public SegmentSetup[] EndSegments { get; set; } = [];
}
