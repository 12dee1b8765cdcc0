namespace Stage;

/// <summary>The tracks of a cutscene.</summary>
[Authored]
public sealed class Timeline
{
    [field: Authored]
    public List<TimelineTrack> Tracks { get; } = [];
}
