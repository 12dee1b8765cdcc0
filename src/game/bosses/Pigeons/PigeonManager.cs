using Korvat.Core.Modular;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>Manages the support pigeons of a run. Pigeons do not spawn yet, so their slots on the track stay empty.</summary>
public class PigeonManager : IPigeonManager, IUpdateableModule
{
    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    public void Init() => _loGenerator.AddLaneObjectFilter(new PigeonLOFilter(this));

    public void OnUpdate(float deltatime) { }

    public LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance) => null;

    public void PickUpPigeon(LaneObjectPigeon pigeon, Road road, Transform character) => pigeon.MarkForDespawn();

    /// <summary>Called when the run starts.</summary>
    public void SpawnStartPigeon(Road road) { }

    /// <summary>Completes when the pigeon is gone.</summary>
    /// <param name="transform">Target of the fly-away animation.</param>
    public Task DeactivatePigeons(bool animate, Transform? transform) => Task.CompletedTask;

    public void Destroy() { }
}
