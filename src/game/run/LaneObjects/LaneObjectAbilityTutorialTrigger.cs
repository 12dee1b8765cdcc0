using Talvo.Data;

namespace Talvo.Track;

/// <summary>A place at which the tutorial of an ability does something.</summary>
public class LaneObjectAbilityTutorialTrigger : LaneObjectBase
{
    public AbilityTutorialTriggerType TriggerType;
    public override LaneObjectType Type => LaneObjectType.AbilityTutorial;
}
