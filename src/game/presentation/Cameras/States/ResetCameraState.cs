using Stage;

namespace Talvo.Cameras;

/// <summary>On the move of an action: when it has begun, the camera is free for the next one.</summary>
public class ResetCameraState : StateBehaviour
{
    public override void OnEnter(Animator animator) => animator.SetInt("CameraAnimStateId", 0);
}
