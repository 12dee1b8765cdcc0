namespace Stage;

/// <summary>What one thing does, one clip after the other. Several tracks may have one stream name.</summary>
[Authored]
public sealed class TimelineTrack
{
    public string Stream { get; set; } = "";

    [field: Authored]
    public List<TimelineClip> Clips { get; } = [];
}
