using Stage;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>Narrows down what a segment may be.</summary>
[Authored]
public class SegmentRestriction
{
    public RestrictionType type;
    public AssetData[] IsOneOfSchemes = [];
    public AssetData[] IsOneOfRoads = [];
    public RoadType[] IsOneOfRoadTypes = [];

    /// <summary>For authors only.</summary>
    public AssetData[] ContainsLaneObject = [];

    public void Process()
    {
        foreach (var asset in (AssetData[])[.. IsOneOfRoads, .. IsOneOfSchemes, .. ContainsLaneObject])
            asset.Process();
    }
}
