using Stage;

namespace Talvo.Props;

/// <summary>Resets pending animator triggers when the state is entered.</summary>
public class ResetTrigger : StateBehaviour
{
    public List<string> TriggersToReset = [];

    public override void OnEnter(Animator animator)
    {
        foreach (var trigger in TriggersToReset)
            animator.ResetTrigger(trigger);
    }
}
