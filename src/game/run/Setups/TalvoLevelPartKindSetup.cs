/*
 * Supplies the parts of a world part type from an inline setup or a shared asset, as _manual
 * decides.
 */
using Stage;

namespace Talvo.Track;

/// <summary>A part kind setup, either inline or from a shared asset.</summary>
[Authored]
public class TalvoLevelPartKindSetup
{
    [Authored]
    internal bool _manual;

    [Authored]
    internal TalvoLevelPartKindSetupManual? _levelPartKindSetupManual;

    [Authored]
    internal TalvoLevelPartKindSetupAsset? _levelPartKindSetupAsset;

    /// <summary>
    /// An empty choice throws, even if the other source is filled in.
    /// </summary>
    public LevelPartKindSetup GetLevelPartKindSetup() =>
        (_manual ? _levelPartKindSetupManual : _levelPartKindSetupAsset?.Setup)
        ?? throw new InvalidDataException("A world part type of the level has no setup.");
}
