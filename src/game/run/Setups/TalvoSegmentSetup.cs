/*
 * Produces the effective setup of one segment: _manual picks the inline or shared source, and this
 * object's own spawn chance can replace the one found there.
 */
using Stage;

namespace Talvo.Track;

/// <summary>A segment setup, either inline or from a shared asset.</summary>
[Authored]
public class TalvoSegmentSetup
{
    [Authored]
    internal bool _manual;

    [Authored]
    internal TalvoSegmentSetupManual? _manualSegmentSetup;

    [Authored]
    internal TalvoSegmentSetupAsset? _assetSegmentSetup;

    /// <summary>Whether this object's spawn chance replaces that of the selected setup.</summary>
    public bool OverrideSpawnChance = true;

    /// <summary>
    /// The override is on by default, so leaving this at 0 gives a spawn chance of 0.
    /// </summary>
    [Authored]
    internal float _spawnChance;

    private TalvoSegmentSetupManual? Selected => _manual ? _manualSegmentSetup : _assetSegmentSetup?.Setup;

    public SegmentSetup GetSegmentSetup()
    {
        var setup = Selected ?? throw new InvalidDataException("A segment of the level has no setup.");
        // The source may be shared by several levels, so the override goes into a new object
        // instead of changing it.
        return new TalvoSegmentSetupManual(
            OverrideSpawnChance ? _spawnChance : setup.SpawnChance,
            setup.Restrictions,
            setup.HasExtension,
            setup.ExtensionSpawnChance,
            setup.ExtensionSchemes,
            setup.ExtensionRoadTypes
        );
    }

    public void OnValidate() => Selected?.Validate();
}
