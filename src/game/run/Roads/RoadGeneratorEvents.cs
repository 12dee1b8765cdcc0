using Korvat.Core;

namespace Talvo.Track;

/// <summary>For what happens to roads of the track.</summary>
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
