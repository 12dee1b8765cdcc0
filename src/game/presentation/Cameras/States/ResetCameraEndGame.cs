using Stage;

namespace Talvo.Cameras;

/// <summary>Sets the "EndGame" parameter when the run's last move ends.</summary>
public class ResetCameraEndGame : ResetCameraState
{
    public override void OnExit(Animator animator) => animator.SetBool("EndGame", true);
}
