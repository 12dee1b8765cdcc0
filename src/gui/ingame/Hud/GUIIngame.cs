/*
 * Holds the clips, animators and colours that the HUD's controller uses, and turns its show, hide
 * and car mode calls into triggers on InGameGuiAnimator. Callouts have a separate animator,
 * PigeonCalloutAnimator, so they do not touch those triggers.
 */
using Stage;

namespace Talvo.GUI;

/// <summary>The HUD's view.</summary>
public class GUIIngame : GUIIngameBase
{
    /// <summary>
    /// Each name must match a trigger parameter in the animator's controller; hashing it once
    /// spares a string lookup per call.
    /// </summary>
    private static readonly int ShowTrigger = Animator.Hash("Show");
    private static readonly int HideTrigger = Animator.Hash("Hide");
    private static readonly int CarModeShowTrigger = Animator.Hash("CarModeShow");
    private static readonly int CarModeHideTrigger = Animator.Hash("CarModeHide");

    public AnimationClip? PG_01Clip;
    public AnimationClip? PG_02Clip;
    public AnimationClip? PG_03Clip;
    public AnimationClip BossPigeonClip = null!;

    /// <summary>Has one state for each callout clip, named after the clip.</summary>
    public Animator PigeonCalloutAnimator = null!;
    public Animator InGameGuiAnimator = null!;
    public Color ActionPointColor = new(0, 1, 0);
    public Color NegativeActionPointColor = new(1, 0, 0);

    /// <summary>Active while the gadget is ready.</summary>
    public SceneObject? GadgetOffCooldown;

    public void ShowGui() => InGameGuiAnimator.SetTrigger(ShowTrigger);

    public void HideGui() => InGameGuiAnimator.SetTrigger(HideTrigger);

    public void PlayCarModeTransition(bool isShown) => InGameGuiAnimator.SetTrigger(isShown ? CarModeShowTrigger : CarModeHideTrigger);
}
