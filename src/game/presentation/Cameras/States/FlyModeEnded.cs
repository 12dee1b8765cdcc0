using Stage;

namespace Talvo.Cameras;

/// <summary>Clears the "Flying" parameter when the flight's last move ends.</summary>
public class FlyModeEnded : StateBehaviour
{
    public override void OnExit(Animator animator) => animator.SetBool("Flying", false);
}
