namespace Stage;

/// <summary>A stretch of time in which a thing is shown, plays an animation, or in which a rig shows a camera's picture.</summary>
[Authored]
public sealed class TimelineClip
{
    public string DisplayName { get; set; } = "";
    public float Start { get; set; }
    public float Length { get; set; }
    public AnimationClip? Animation { get; set; }
    public VirtualCamera? Camera { get; set; }

    internal float End => Start + Length;

    internal bool Covers(float time) => time >= Start && time < End;
}
