using Korvat.Core.Modular;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Powerups;

/// <summary>
/// Puts suitcases on the track, one segment at a time: where the first place of a segment gets one, the others do too, for the runner
/// takes only one.
/// </summary>
public class PowerupManager : IPowerupManager, IUpdateableModule
{
    private const string Suitcase = "LO_Suitcase";

    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    /// <summary>The segment that gets suitcases.</summary>
    private string? segmentGuid;

    public bool CanSpawn { get; private set; }

    /// <summary>The run has no suitcases.</summary>
    public bool DoNotSpawn { get; set; }

    public void Init() => _loGenerator.AddLaneObjectFilter(new PowerupLOFilter(this));

    public void OnUpdate(float deltatime) { }

    public void Destroy() { }

    /// <summary>The suitcase for a place that may have one, or null.</summary>
    public LaneObjectSpawner? GetNextPowerup(LaneObjectSpawner spawner, string guid, float distance)
    {
        var itemDrop = _gameData.GameMode.ItemDrop;
        if (DoNotSpawn || itemDrop is null)
            return null;
        if (CanSpawn && guid != segmentGuid)
        {
            CanSpawn = false;
            segmentGuid = null;
            itemDrop.NextPowerup();
        }
        if (!CanSpawn)
        {
            if (!itemDrop.CanSpawnAtDistance(distance))
                return null;
            segmentGuid = guid;
            CanSpawn = true;
        }
        itemDrop.Spawn(distance);
        return spawner with { Name = Suitcase };
    }

    public void DeSpawnPowerups() => _loGenerator.DespawnLaneObjectsByName(Suitcase);
}
