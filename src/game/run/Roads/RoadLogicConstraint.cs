using Stage;

namespace Talvo.Track;

/// <summary>Other lanes for a road, for runs to which a constraint applies.</summary>
public class RoadLogicConstraint : Script
{
    public Dictionary<TalvoRoadLogicConstraint, RoadLogic> Constraints = [];
}
