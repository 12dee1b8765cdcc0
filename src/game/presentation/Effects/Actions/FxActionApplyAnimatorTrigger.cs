/*
 * Sets one animator trigger on play and another on any reset, forced or not; a null name or a
 * missing animator makes the call do nothing.
 */
using Stage;

namespace Talvo.Effects;

public class FxActionApplyAnimatorTrigger : IFxAction
{
    public Animator? Animator;
    public string TriggerName = "";

    /// <summary>The trigger set on reset; null for none.</summary>
    public string? ResetTriggerName;

    public override void PlayAction(Transform? target) => Set(TriggerName);

    public override void Reset(bool force) => Set(ResetTriggerName);

    private void Set(string? trigger)
    {
        if (trigger != null && Animator.Exists())
            Animator.SetTrigger(trigger);
    }
}
