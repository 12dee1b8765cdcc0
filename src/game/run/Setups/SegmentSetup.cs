using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>The rules for selecting one segment. Chances are percentages.</summary>
public interface SegmentSetup
{
    SegmentRestriction[] Restrictions { get; }
    float SpawnChance { get; }

    /// <summary>Whether the road may get a second scheme. Takes effect only with at least one restriction.</summary>
    bool HasExtension { get; }
    AssetData[] ExtensionSchemes { get; }

    /// <summary>The non-rewarding schemes of these road types are also candidates for the second scheme.</summary>
    RoadType[] ExtensionRoadTypes { get; }
    float ExtensionSpawnChance { get; }
}
