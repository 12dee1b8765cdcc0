using Stage;

namespace Talvo.Props;

/// <summary>On a state in which a runner does nothing but run.</summary>
public class RunControlIDReset : StateBehaviour
{
    private static readonly int _controlIDHash = Animator.Hash("Control_ID");

    public override void OnEnter(Animator animator) => animator.SetInt(_controlIDHash, 0);
}
