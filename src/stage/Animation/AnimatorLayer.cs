namespace Stage;

[Authored]
public sealed class AnimatorLayer
{
    /// <summary>The initial state. Empty means the first state.</summary>
    public string DefaultState { get; set; } = "";

    [field: Authored]
    public List<AnimatorState> States { get; } = [];

    /// <summary>Checked before the current state's transitions. They never re-enter the current state.</summary>
    [field: Authored]
    public List<AnimatorTransition> FromAnyState { get; } = [];

    internal AnimatorLayer WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new AnimatorLayer { DefaultState = DefaultState };
        variant.States.AddRange(States.Select(state => state.WithClip(old, replacement)));
        variant.FromAnyState.AddRange(FromAnyState);
        return variant;
    }
}
