using Korvat.Core.Modular;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>The support pigeons of a run. None comes yet: their places on the track stay empty.</summary>
public class PigeonManager : IPigeonManager, IUpdateableModule
{
    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    public void Init() => _loGenerator.AddLaneObjectFilter(new PigeonLOFilter(this));

    public void OnUpdate(float deltatime) { }

    public LaneObjectSpawner? GetNextPigeon(LaneObjectSpawner spawner, float distance) => null;

    public void PickUpPigeon(LaneObjectPigeon pigeon, Road road, Transform character) => pigeon.MarkForDespawn();

    /// <summary>Comes when the run begins.</summary>
    public void SpawnStartPigeon(Road road) { }

    /// <summary>Ends when the pigeon is gone.</summary>
    /// <param name="transform">Where it flies to when that is shown.</param>
    public Task DeactivatePigeons(bool animate, Transform? transform) => Task.CompletedTask;

    public void Destroy() { }
}
