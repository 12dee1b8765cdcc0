namespace Stage;

/// <summary>Code on a state of an animator. All animators with the same controller share it, so what it keeps belongs to none of them.</summary>
[Authored]
public abstract class StateBehaviour
{
    /// <summary>A transition into the state begins.</summary>
    public virtual void OnEnter(Animator animator) { }

    /// <summary>Every frame between the two.</summary>
    public virtual void OnUpdate(Animator animator) { }

    /// <summary>The transition out of the state has ended.</summary>
    public virtual void OnExit(Animator animator) { }
}
