using Stage;

namespace Talvo.GUI;

internal static class AnimatorPlayback
{
    /// <summary>Plays a state. Completes when the first layer has left it, or the animator is destroyed.</summary>
    public static async Task PlayToEnd(this Animator animator, int state)
    {
        animator.Play(state);
        do await Wait.NextFrame;
        while (animator.Exists() && animator.GetState()?.NameHash == state);
    }
}
