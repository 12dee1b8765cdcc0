using Stage;

namespace Talvo.Cameras;

/// <summary>On the move with which a flight ends.</summary>
public class FlyModeEnded : StateBehaviour
{
    public override void OnExit(Animator animator) => animator.SetBool("Flying", false);
}
