using Stage;

namespace Talvo.Cameras;

/// <summary>Sets the "Scaled" parameter when an unscaled-time move ends.</summary>
public class ResetToScaledTime : StateBehaviour
{
    public override void OnExit(Animator animator) => animator.SetBool("Scaled", true);
}
