/*
 * Announces road spawns, despawns and resets through three dispatchers; Destroy clears the
 * listeners of all three, so subscribers must register again to hear later events.
 */
using Korvat.Core;

namespace Talvo.Track;

/// <summary>Events for roads being spawned and despawned.</summary>
public class RoadGeneratorEvents
{
    public readonly Dispatch<Road, bool> RoadSpawned = new();
    public readonly Dispatch<Road> RoadDeSpawned = new();
    public readonly Dispatch<Road> Reset = new();

    public void Destroy()
    {
        RoadSpawned.RemoveAllListeners();
        RoadDeSpawned.RemoveAllListeners();
        Reset.RemoveAllListeners();
    }
}
