namespace Talvo.Bosses;

/// <summary>The boss fights of a run.</summary>
public interface IBossManager
{
    /// <summary>True if a boss fight may start now.</summary>
    bool CanSpawnBoss();

    /// <summary>Called when the runner collects a charge for the shot at the boss.</summary>
    void ChargerPickup();
}
