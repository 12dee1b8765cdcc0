using Stage;

namespace Talvo.Effects;

/// <summary>Plays the animator state that has the clip's name.</summary>
public class FxActionPlayAnimation : IFxAction
{
    public Animator? Animator;
    public AnimationClip? Clip;
    public bool CrossFadeEnabled;

    /// <summary>A fraction of the current state's length.</summary>
    public float CrossFadeTime = 0.5f;

    public override void PlayAction(Transform? target)
    {
        if (!Animator.Exists() || Clip is null)
            return;
        Animator.Speed = 1;
        if (CrossFadeEnabled)
            Animator.CrossFade(Clip.Name, CrossFadeTime);
        else
            Animator.Play(Clip.Name);
    }
}
