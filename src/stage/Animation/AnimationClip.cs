namespace Stage;

/// <summary>A movement, told by what it does to the members of components. It belongs to no object, so many may play it at once.</summary>
public sealed class AnimationClip : DataAsset
{
    /// <summary>In seconds.</summary>
    public float Length { get; set; }
    public bool Loops { get; set; }

    [field: Authored]
    public List<ClipTrack> Tracks { get; } = [];

    /// <summary>Brings a time into the clip: a loop begins again, any other clip holds its ends.</summary>
    internal float Wrap(float time) =>
        Loops && Length > 0 ? time - MathF.Floor(time / Length) * Length : Math.Clamp(time, 0, MathF.Max(Length, 0));
}
