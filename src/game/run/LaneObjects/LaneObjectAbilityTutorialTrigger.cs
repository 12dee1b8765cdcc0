using Talvo.Data;

namespace Talvo.Track;

/// <summary>Triggers a step of an ability tutorial.</summary>
public class LaneObjectAbilityTutorialTrigger : LaneObjectBase
{
    public AbilityTutorialTriggerType TriggerType;
    public override LaneObjectType Type => LaneObjectType.AbilityTutorial;
}
