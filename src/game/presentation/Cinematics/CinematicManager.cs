using Korvat.Core.Modular;
using Stage;

namespace Talvo.Cinematics;

/// <summary>Plays the cinematics of a run. As long as there are none, each is over in the next frame.</summary>
public class CinematicManager : IModule
{
    public void Init() { }

    /// <summary>Ends with the cinematic.</summary>
    /// <param name="anchor">Where it plays; null for where it was made.</param>
    public async Task PlayCinematicAsync(TimelineType type, Transform? anchor) => await Wait.NextFrame;

    public void PauseCinematic() { }

    public void ResumeCinematic() { }

    public void SkipCinematic() { }

    public void Destroy() { }
}
