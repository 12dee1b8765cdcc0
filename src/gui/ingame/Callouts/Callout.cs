using Stage;

namespace Talvo.GUI;

/// <summary>
/// An animation that the HUD plays over the run. All callouts share one animator controller and replace its clip with their own.
/// </summary>
public class Callout : Script
{
    public const string StateName = "Callout";

    private static readonly int _playHash = Animator.Hash(StateName);

    [Authored]
    internal AnimationClip _clip = null!;

    /// <summary>The clip of the shared controller.</summary>
    [Authored]
    internal AnimationClip _defaultClip = null!;

    private Animator _animator = null!;

    /// <summary>Plays the callout. Its object must be active, and is deactivated at the end.</summary>
    public async Task Play()
    {
        await _animator.PlayToEnd(_playHash);
        if (this.Exists())
            SceneObject.IsActive = false;
    }

    protected override void OnAwake()
    {
        _animator = SceneObject.Get<Animator>()!;
        _animator.Controller = _animator.Controller!.WithClip(_defaultClip, _clip);
    }
}
