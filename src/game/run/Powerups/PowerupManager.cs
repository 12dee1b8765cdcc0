using Korvat.Core.Modular;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Powerups;

/// <summary>
/// Spawns suitcases per segment: if the first placeholder of a segment gets one, all others do too, since only one can be collected.
/// </summary>
public class PowerupManager : IPowerupManager, IUpdateableModule
{
    private const string Suitcase = "LO_Suitcase";

    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    /// <summary>The segment that currently gets suitcases.</summary>
    private string? segmentGuid;

    public bool CanSpawn { get; private set; }

    /// <summary>Disables suitcases for the run.</summary>
    public bool DoNotSpawn { get; set; }

    public void Init() => _loGenerator.AddLaneObjectFilter(new PowerupLOFilter(this));

    public void OnUpdate(float deltatime) { }

    public void Destroy() { }

    /// <summary>Returns a suitcase spawner for the placeholder, or null.</summary>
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
