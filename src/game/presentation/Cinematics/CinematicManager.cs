using Korvat.Core.Modular;
using Stage;

namespace Talvo.Cinematics;

/// <summary>Plays the cinematics of a run. There are none yet, so each completes in the next frame.</summary>
public class CinematicManager : IModule
{
    public void Init() { }

    /// <summary>Completes when the cinematic ends.</summary>
    /// <param name="anchor">Where the cinematic plays; null keeps its authored position.</param>
    public async Task PlayCinematicAsync(TimelineType type, Transform? anchor) => await Wait.NextFrame;

    public void PauseCinematic() { }

    public void ResumeCinematic() { }

    public void SkipCinematic() { }

    public void Destroy() { }
}
