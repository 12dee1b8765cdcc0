/*
 * Holds the rules for one segment, either as authored data or as the result that TalvoSegmentSetup
 * builds with its effective spawn chance. The properties only expose the fields; Validate is the
 * step that processes the referenced assets.
 */
using Stage;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <inheritdoc cref="SegmentSetup"/>
[Authored]
public class TalvoSegmentSetupManual : SegmentSetup
{
    [Authored]
    internal SegmentRestriction[] _restrictions = [];

    /// <summary>
    /// A percentage, like _extensionSpawnChance; TalvoWorldPartFactory divides both by 100.
    /// </summary>
    [Authored]
    internal float _spawnChance;

    [Authored]
    internal bool _hasExtension;

    [Authored]
    internal float _extensionSpawnChance;

    [Authored]
    internal AssetData[] _extensionSchemes = [];

    [Authored]
    internal RoadType[] _extensionRoadTypes = [];

    /// <summary>
    /// TalvoSegmentSetupAsset creates its default setup with this constructor, which must be
    /// declared because the other one suppresses the implicit one.
    /// </summary>
    public TalvoSegmentSetupManual() { }

    public TalvoSegmentSetupManual(
        float spawnChance,
        SegmentRestriction[] restrictions,
        bool hasExtension,
        float extensionSpawnChance,
        AssetData[] extensionSchemes,
        RoadType[] extensionRoadTypes
    )
    {
        _spawnChance = spawnChance;
        // The arrays are kept by reference, so they stay shared with the setup they came from and
        // must not be edited through this one.
        _restrictions = restrictions;
        _hasExtension = hasExtension;
        _extensionSpawnChance = extensionSpawnChance;
        _extensionSchemes = extensionSchemes;
        _extensionRoadTypes = extensionRoadTypes;
    }

    public SegmentRestriction[] Restrictions => _restrictions;
    public float SpawnChance => _spawnChance;
    public bool HasExtension => _hasExtension;
    public AssetData[] ExtensionSchemes => _extensionSchemes;
    public RoadType[] ExtensionRoadTypes => _extensionRoadTypes;
    public float ExtensionSpawnChance => _extensionSpawnChance;

    public void Validate()
    {
        foreach (var restriction in _restrictions)
            restriction.Process();
        foreach (var scheme in _extensionSchemes)
            scheme.Process();
    }
}
