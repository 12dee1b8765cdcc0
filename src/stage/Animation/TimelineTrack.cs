namespace Stage;

/// <summary>The clips for one bound target. Several tracks may share a stream name.</summary>
[Authored]
public sealed class TimelineTrack
{
    public string Stream { get; set; } = "";

    /// <summary>Used unless the director binds another target.</summary>
    public StageObject? DefaultTarget { get; set; }

    [field: Authored]
    public List<TimelineClip> Clips { get; } = [];

    internal TimelineClip? ClipAt(float time)
    {
        foreach (var clip in Clips)
            if (clip.Covers(time))
                return clip;
        return null;
    }
}
