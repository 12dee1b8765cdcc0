using Stage;
using Talvo.Effects;

namespace Talvo.GUI;

/// <summary>The view of the tutorial run's HUD.</summary>
public class GUIIngameTutorial : GUIIngameBase
{
    /// <summary>Plays callout clips.</summary>
    public Animator Animator = null!;

    [Authored]
    internal VignetteFxControl _vignette = null!;

    public void PlayVignetteEffect() => _vignette.PlayVignetteEffect();

    public void StopVignetteEffect() => _vignette.StopVignetteEffect();
}
