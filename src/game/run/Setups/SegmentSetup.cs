using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>The rules by which one segment is drawn. Chances are percentages.</summary>
public interface SegmentSetup
{
    SegmentRestriction[] Restrictions { get; }
    float SpawnChance { get; }

    /// <summary>Whether a second scheme may lie on the road. It needs a restriction too.</summary>
    bool HasExtension { get; }
    AssetData[] ExtensionSchemes { get; }

    /// <summary>All ordinary schemes for these roads may be the second one as well.</summary>
    RoadType[] ExtensionRoadTypes { get; }
    float ExtensionSpawnChance { get; }
}
