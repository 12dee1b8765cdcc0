namespace Stage;

[Authored]
public sealed class AnimatorLayer
{
    /// <summary>Where the layer begins. Empty for the first of its states.</summary>
    public string DefaultState { get; set; } = "";

    [field: Authored]
    public List<AnimatorState> States { get; } = [];

    /// <summary>Tried before those of the present state. They never lead from a state to itself.</summary>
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
