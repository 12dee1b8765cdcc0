/*
 * Sets a trigger and a bool on its object's animator to play the vignette and clears only the bool
 * to stop it; calls before OnStart has fetched the animator do nothing.
 */
using Stage;

namespace Talvo.Effects;

/// <summary>Darkens the edges of the screen.</summary>
public class VignetteFxControl : Script
{
    private static readonly int _useVignette = Animator.Hash("UseVignette");
    private static readonly int _startVignette = Animator.Hash("StartVignette");
    private Animator? _animator;

    public void PlayVignetteEffect()
    {
        _animator?.SetTrigger(_startVignette);
        _animator?.SetBool(_useVignette, true);
    }

    public void StopVignetteEffect() => _animator?.SetBool(_useVignette, false);

    protected override void OnStart() => _animator = SceneObject.Get<Animator>();
}
