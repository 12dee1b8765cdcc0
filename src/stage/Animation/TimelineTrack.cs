namespace Stage;

/// <summary>The clips for one bound target. Several tracks may share a stream name.</summary>
[Authored]
public sealed class TimelineTrack
{
    public string Stream { get; set; } = "";

    [field: Authored]
    public List<TimelineClip> Clips { get; } = [];
}
