namespace Talvo.Powerups;

/// <summary>The suitcases of a run.</summary>
public interface IPowerupManager
{
    /// <summary>Takes all suitcases off the track, because the runner has one.</summary>
    void DeSpawnPowerups();
}
