/*
 * Supplies one part from an inline setup or a shared asset, as _manual decides.
 */
using Stage;

namespace Talvo.Track;

/// <summary>A part setup, either inline or from a shared asset.</summary>
[Authored]
public class TalvoLevelPartSetup
{
    [Authored]
    internal bool _manual;

    [Authored]
    internal TalvoLevelPartSetupManual? _levePartManualSetup;

    [Authored]
    internal TalvoLevelPartSetupAsset? _levePartAssetSetup;

    /// <summary>
    /// There is no fallback to the other source when the chosen one is empty.
    /// </summary>
    public LevelPartSetup GetLevelPartSetup() =>
        (_manual ? _levePartManualSetup : _levePartAssetSetup?.Setup)
        ?? throw new InvalidDataException("A part of the level has no setup.");
}
