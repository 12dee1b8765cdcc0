using Stage;

namespace Talvo.Props;

/// <summary>Clears the "Control_ID" parameter when the plain running state is entered.</summary>
public class RunControlIDReset : StateBehaviour
{
    private static readonly int _controlIDHash = Animator.Hash("Control_ID");

    public override void OnEnter(Animator animator) => animator.SetInt(_controlIDHash, 0);
}
