namespace Stage;

/// <summary>What happens at which time of a scene that plays by itself.</summary>
[Authored]
public sealed class Timeline
{
    [field: Authored]
    public List<TimelineTrack> Tracks { get; } = [];
}
