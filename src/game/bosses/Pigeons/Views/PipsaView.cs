/*
 * Adds a revive effect to the pigeon's view. OnAwake creates effect and sound as children;
 * StartEffect lends them to the target, hides the pigeon, and takes them back after the effect
 * time. ResetSupport makes the view ready for the next flight.
 */
using Stage;
using Talvo.Sounds;

namespace Talvo.Bosses;

/// <summary>Pipsa's view, which turns into the revive effect when it reaches the runner.</summary>
public class PipsaView : PigeonView
{
    private const float EffectSeconds = 2;
    private static readonly int Revive = Animator.Hash("Revive");

    public SceneObject FX_ReviveAnimation = null!;
    public SceneObject? SFX_Revive;
    public SceneObject? Render;

    [Authored]
    internal Animator _animator = null!;

    private SceneObject _effect = null!;
    private SoundPlayer? _reviveSfx;

    public void StartReviveAnim() => _animator.SetTrigger(Revive);

    public override async Task StartEffect(Transform target)
    {
        // Has to precede the deactivation below: as children of this object, effect and sound
        // would be switched off with it.
        AttachEffect(target);
        _reviveSfx?.PlayClip(0);
        _effect.IsActive = true;
        SceneObject.IsActive = false;
        await Wait.Seconds(EffectSeconds);
        // The effect may have been destroyed during the wait, for example together with the target
        // it was attached to.
        if (!_effect.Exists())
            return;
        _effect.IsActive = false;
        AttachEffect(Transform);
    }

    public override void ResetSupport()
    {
        base.ResetSupport();
        Render?.IsActive = true;
        _effect.IsActive = false;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        _effect = Objects.Instantiate(FX_ReviveAnimation, Transform);
        _effect.IsActive = false;
        if (SFX_Revive is not null)
            _reviveSfx = Objects.Instantiate(SFX_Revive, Transform).Get<SoundPlayer>();
    }

    private void AttachEffect(Transform parent)
    {
        _effect.Transform.AttachTo(parent);
        _reviveSfx?.Transform.AttachTo(parent);
    }
}
