using Stage;

namespace Talvo.Bosses;

/// <summary>Switches the state of a boss that enters the trigger collider of this object, which is part of a road.</summary>
public class BossTrigger : Script
{
    public enum BossStateTrigger
    {
        Boss_Primary_Activate = 0,
        Boss_Secondary_Activate = 1,
        Boss_Idle_Activate = 2,
    }

    public BossStateTrigger State;
}
