namespace Talvo.Bosses;

/// <summary>The boss fights of a run.</summary>
public interface IBossManager
{
    /// <summary>Whether one may begin now.</summary>
    bool CanSpawnBoss();

    /// <summary>The runner has picked up a charge for the shot at the boss.</summary>
    void ChargerPickup();
}
