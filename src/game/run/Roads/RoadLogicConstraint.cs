using Stage;

namespace Talvo.Track;

/// <summary>Alternative road logic for each constraint.</summary>
public class RoadLogicConstraint : Script
{
    public Dictionary<TalvoRoadLogicConstraint, RoadLogic> Constraints = [];
}
