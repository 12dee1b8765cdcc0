namespace Stage;

/// <summary>Several clips that play in step, mixed by where one or two float parameters stand between their places.</summary>
[Authored]
public sealed class BlendedClips
{
    public string ParameterX { get; set; } = "";

    /// <summary>Empty when the clips lie on a line.</summary>
    public string ParameterY { get; set; } = "";

    [field: Authored]
    public List<(AnimationClip Clip, float X, float Y)> Clips { get; } = [];

    internal BlendedClips WithClip(AnimationClip old, AnimationClip replacement)
    {
        var variant = new BlendedClips { ParameterX = ParameterX, ParameterY = ParameterY };
        variant.Clips.AddRange(Clips.Select(part => part.Clip == old ? part with { Clip = replacement } : part));
        return variant;
    }
}
