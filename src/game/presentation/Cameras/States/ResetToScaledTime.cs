using Stage;

namespace Talvo.Cameras;

/// <summary>On a move in real time: tells the animator's other layers that it has ended.</summary>
public class ResetToScaledTime : StateBehaviour
{
    public override void OnExit(Animator animator) => animator.SetBool("Scaled", true);
}
