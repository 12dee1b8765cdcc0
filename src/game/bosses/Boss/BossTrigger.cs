using Stage;

namespace Talvo.Bosses;

/// <summary>On a trigger collider in a road: switches the state of the boss that enters it.</summary>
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
