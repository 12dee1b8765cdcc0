using Stage;

namespace Talvo.Cameras;

/// <summary>Clears the action id when a move starts, so that the next action can be played.</summary>
public class ResetCameraState : StateBehaviour
{
    public override void OnEnter(Animator animator) => animator.SetInt("CameraAnimStateId", 0);
}
