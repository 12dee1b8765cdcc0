/*
 * Stores an authored part and exposes it as a LevelPartSetup. Each read of a segment array
 * resolves its segments again, which applies their spawn chance overrides and throws if one has no
 * setup.
 */
using Stage;

namespace Talvo.Track;

/// <inheritdoc cref="LevelPartSetup"/>
[Authored]
public class TalvoLevelPartSetupManual : LevelPartSetup
{
    [Authored]
    internal bool _hasEndPosition;

    [Authored]
    internal SegmentPosition _endPosition;

    [Authored]
    internal TalvoSegmentSetup[] _startSegments = [];

    [Authored]
    internal TalvoSegmentSetup[] _loopSegments = [];

    [Authored]
    internal TalvoSegmentSetup[] _endSegments = [];

    public bool HasEndPosition => _hasEndPosition;
    public SegmentPosition EndPosition => _endPosition;
    public SegmentSetup[] StartSegments => Select(_startSegments);
    public SegmentSetup[] LoopSegments => Select(_loopSegments);
    public SegmentSetup[] EndSegments => Select(_endSegments);

    /// <summary>
    /// Keeps the order, because a SegmentPosition addresses a segment by its index.
    /// </summary>
    private static SegmentSetup[] Select(TalvoSegmentSetup[] segments) => Array.ConvertAll(segments, segment => segment.GetSegmentSetup());
}
