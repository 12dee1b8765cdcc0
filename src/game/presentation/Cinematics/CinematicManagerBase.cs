using System.Numerics;
using Stage;

namespace Talvo.Cinematics;

/// <summary>Owns cinematics by id and plays one at a time.</summary>
public class CinematicManagerBase
{
    private readonly Dictionary<uint, Director> _cinematics = [];
    private Director? _currentlyPlaying;

    public event Action? CinematicEnded;

    public bool IsPlaying => _currentlyPlaying is not null;

    /// <summary>Ignored if the id is in use.</summary>
    public void AddCinematicTimeline(uint id, Director director)
    {
        if (!_cinematics.TryAdd(id, director))
            return;
        GetDirectorActivator(director)?.SetDirectorActive(false);
        director.Stopped += EndCinematic;
    }

    /// <summary>Completes when the cinematic has stopped, or in the next frame if there is no such cinematic.</summary>
    public async Task PlayCinematicAsync(uint id, Transform? target)
    {
        PlayCinematic(id, target);
        do await Wait.NextFrame;
        while (IsPlaying);
    }

    /// <param name="target">The transform that the connection point is aligned with; null uses the authored position.</param>
    public void PlayCinematic(uint id, Transform? target)
    {
        StopCinematic();
        if (!_cinematics.TryGetValue(id, out var director))
            return;
        director.SceneObject.IsActive = true;
        GetDirectorActivator(director)?.SetDirectorActive(true);
        Place(director.SceneObject.Get<TimelineBinder>()!, target);
        director.Time = 0;
        director.Play();
        _currentlyPlaying = director;
    }

    public void StopCinematic() => _currentlyPlaying?.Stop();

    public void PauseCinematic() => _currentlyPlaying?.Pause();

    public void ResumeCinematic() => _currentlyPlaying?.Resume();

    public void SkipCinematic()
    {
        _currentlyPlaying?.Time = _currentlyPlaying.Duration;
        StopCinematic();
    }

    public void Destroy()
    {
        foreach (var director in _cinematics.Values)
        {
            director.Stopped -= EndCinematic;
            Objects.Destroy(director.SceneObject);
        }
        _cinematics.Clear();
        _currentlyPlaying = null;
    }

    /// <summary>Null while the cinematic is being destroyed, which stops it.</summary>
    private static DirectorActivator? GetDirectorActivator(Director director) => director.SceneObject.Get<DirectorActivator>();

    private static void Place(TimelineBinder binder, Transform? target)
    {
        var root = binder.Transform;
        if (binder.ConnectionPoint is not { } point || target is null)
        {
            root.SetPose(binder.RelativePosition, Quaternion.Identity);
            return;
        }
        root.SetPose(Vector3.Zero, Quaternion.Identity);
        root.Rotation = target.Rotation * Quaternion.Inverse(point.Rotation);
        root.Position = target.Position - point.Position;
    }

    private void EndCinematic(Director director)
    {
        GetDirectorActivator(director)?.SetDirectorActive(false);
        _currentlyPlaying = null;
        CinematicEnded?.Invoke();
    }
}
