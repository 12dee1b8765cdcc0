namespace Stage;

/// <summary>A time range in which an object is active, an animation plays or a virtual camera is live.</summary>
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
