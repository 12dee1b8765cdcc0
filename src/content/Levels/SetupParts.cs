using Talvo.Track;

namespace Talvo.Content.Levels;

/// <summary>Creates the inline records of which a level setup consists.</summary>
internal static class SetupParts
{
    /// <summary>Creates a part kind, which plays its next part each time the track enters it.</summary>
    public static TalvoLevelPartKindSetup Kind(params TalvoLevelPartSetup[] parts) =>
        new()
        {
            _manual = true,
            _levelPartKindSetupManual = new() { _loopParts = parts },
        };

    public static TalvoLevelPartSetup Part(TalvoSegmentSetup[] start, TalvoSegmentSetup[] loop, TalvoSegmentSetup[]? end = null) =>
        new()
        {
            _manual = true,
            _levePartManualSetup = new()
            {
                _startSegments = start,
                _loopSegments = loop,
                _endSegments = end ?? [],
            },
        };

    public static TalvoSegmentSetup Segment(SegmentRestriction restriction, int chance = 100) =>
        new()
        {
            _manual = true,
            _spawnChance = chance,
            _manualSegmentSetup = new() { _restrictions = [restriction] },
        };
}
