namespace Stage;

/// <summary>Clips that play in sync, weighted by one or two float parameters.</summary>
[Authored]
public sealed class BlendTree
{
    public string ParameterX { get; set; } = "";

    /// <summary>Empty for a one-dimensional blend tree.</summary>
    public string ParameterY { get; set; } = "";

    [field: Authored]
    public List<(AnimationClip Clip, float X, float Y)> Clips { get; } = [];

    internal BlendTree WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new BlendTree { ParameterX = ParameterX, ParameterY = ParameterY };
        variant.Clips.AddRange(Clips.Select(part => part.Clip == old ? part with { Clip = replacement } : part));
        return variant;
    }
}
