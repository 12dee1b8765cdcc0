using Stage;

namespace Talvo.Props;

/// <summary>On a state that begins afresh: forgets triggers that nobody waited for.</summary>
public class ResetTrigger : StateBehaviour
{
    public List<string> TriggersToReset = [];

    public override void OnEnter(Animator animator)
    {
        foreach (var trigger in TriggersToReset)
            animator.ResetTrigger(trigger);
    }
}
