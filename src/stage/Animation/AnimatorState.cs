namespace Stage;

[Authored]
public sealed class AnimatorState
{
    public string Name { get; set; } = "";
    public int NameHash => Animator.Hash(Name);

    /// <summary>If both this and <see cref="Blend"/> are null, the state animates nothing.</summary>
    public AnimationClip? Clip { get; set; }

    /// <summary>Used instead of <see cref="Clip"/> when set.</summary>
    public BlendTree? Blend { get; set; }
    public float Speed { get; set; } = 1;

    [field: Authored]
    public List<StateBehaviour> Behaviours { get; } = [];

    /// <summary>The first transition whose conditions are met is taken.</summary>
    [field: Authored]
    public List<AnimatorTransition> Transitions { get; } = [];

    internal IEnumerable<AnimationClip> Clips => Blend?.Clips.Select(part => part.Clip) ?? (Clip == null ? [] : [Clip]);

    internal AnimatorState WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new AnimatorState
        {
            Name = Name,
            Clip = Clip == old ? replacement : Clip,
            Blend = Blend?.WithClip(old, replacement),
            Speed = Speed,
        };
        variant.Behaviours.AddRange(Behaviours);
        variant.Transitions.AddRange(Transitions);
        return variant;
    }
}
