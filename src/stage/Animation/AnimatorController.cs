namespace Stage;

/// <summary>The states of a model and the ways between them. Shared by all animators that use it, so it holds no state of its own.</summary>
public sealed class AnimatorController : DataAsset
{
    [field: Authored]
    public List<AnimatorParameter> Parameters { get; } = [];

    /// <summary>Where two move the same thing, the later one wins.</summary>
    [field: Authored]
    public List<AnimatorLayer> Layers { get; } = [];

    /// <summary>In the order of the states.</summary>
    public IReadOnlyList<AnimationClip> Clips => [.. Layers.SelectMany(layer => layer.States).SelectMany(state => state.Clips)];

    /// <summary>A variant that plays another clip in its place. This one stays as it is.</summary>
    public AnimatorController WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new AnimatorController { Name = Name };
        variant.Parameters.AddRange(Parameters);
        variant.Layers.AddRange(Layers.Select(layer => layer.WithClip(old, replacement)));
        return variant;
    }
}
