namespace Stage;

/// <summary>
/// Callbacks attached to an animator state. All animators with the same controller share the instance, so it must not hold per-animator
/// state.
/// </summary>
[Authored]
public abstract class StateBehaviour
{
    /// <summary>Called when a transition into the state begins.</summary>
    public virtual void OnEnter(Animator animator) { }

    /// <summary>Called every frame between <see cref="OnEnter"/> and <see cref="OnExit"/>.</summary>
    public virtual void OnUpdate(Animator animator) { }

    /// <summary>Called when the transition out of the state has ended.</summary>
    public virtual void OnExit(Animator animator) { }
}
