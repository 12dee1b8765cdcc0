using Stage;

namespace Talvo.Track;

/// <summary>The stretches of one kind, written in place or shared by levels.</summary>
[Authored]
public class TalvoLevelPartKindSetup
{
    [Authored]
    internal bool _manual;

    [Authored]
    internal TalvoLevelPartKindSetupManual? _levelPartKindSetupManual;

    [Authored]
    internal TalvoLevelPartKindSetupAsset? _levelPartKindSetupAsset;

    public LevelPartKindSetup GetLevelPartKindSetup() =>
        (_manual ? _levelPartKindSetupManual : _levelPartKindSetupAsset?.Setup)
        ?? throw new InvalidDataException("A kind of track in the level has no setup.");
}
