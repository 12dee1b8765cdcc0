namespace Stage;

/// <summary>A model's animation states and transitions. Shared by all animators that use it, so it holds no runtime state.</summary>
public sealed class AnimatorController : DataAsset
{
    [field: Authored]
    public List<AnimatorParameter> Parameters { get; } = [];

    /// <summary>Later layers override earlier ones that animate the same member.</summary>
    [field: Authored]
    public List<AnimatorLayer> Layers { get; } = [];

    /// <summary>All clips, in state order.</summary>
    public IReadOnlyList<AnimationClip> Clips => [.. Layers.SelectMany(layer => layer.States).SelectMany(state => state.Clips)];

    /// <summary>Returns a copy in which one clip is replaced by another.</summary>
    public AnimatorController WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new AnimatorController { Name = Name };
        variant.Parameters.AddRange(Parameters);
        variant.Layers.AddRange(Layers.Select(layer => layer.WithClip(old, replacement)));
        return variant;
    }
}
