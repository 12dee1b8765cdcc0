using Stage;

namespace Talvo.Cameras;

/// <summary>On the last move of a run: tells when it has ended.</summary>
public class ResetCameraEndGame : ResetCameraState
{
    public override void OnExit(Animator animator) => animator.SetBool("EndGame", true);
}
