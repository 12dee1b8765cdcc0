using Stage;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>Restricts the roads and schemes of a segment.</summary>
[Authored]
public class SegmentRestriction
{
    public RestrictionType type;
    public AssetData[] IsOneOfSchemes = [];
    public AssetData[] IsOneOfRoads = [];
    public RoadType[] IsOneOfRoadTypes = [];

    /// <summary>Authoring data; not used at run time.</summary>
    public AssetData[] ContainsLaneObject = [];

    public void Process()
    {
        foreach (var asset in (AssetData[])[.. IsOneOfRoads, .. IsOneOfSchemes, .. ContainsLaneObject])
            asset.Process();
    }
}
