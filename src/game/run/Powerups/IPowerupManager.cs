namespace Talvo.Powerups;

/// <summary>Manages the suitcases of a run.</summary>
public interface IPowerupManager
{
    /// <summary>Despawns all suitcases; called once the runner has collected one.</summary>
    void DeSpawnPowerups();
}
