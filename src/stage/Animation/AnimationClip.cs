namespace Stage;

/// <summary>
/// Keyframe animation of component members. A clip is not tied to an object, so any number of objects can play it at once.
/// </summary>
public sealed class AnimationClip : DataAsset
{
    /// <summary>In seconds.</summary>
    public float Length { get; set; }
    public bool Loops { get; set; }

    [field: Authored]
    public List<ClipTrack> Tracks { get; } = [];

    /// <summary>Maps a time into the clip's range: a looping clip wraps around, any other clip clamps.</summary>
    internal float Wrap(float time) =>
        Loops && Length > 0 ? time - MathF.Floor(time / Length) * Length : Math.Clamp(time, 0, MathF.Max(Length, 0));
}
