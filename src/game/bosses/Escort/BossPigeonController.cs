namespace Talvo.Bosses;

/// <summary>One escort pigeon.</summary>
public interface BossPigeonController
{
    /// <summary>True while the pigeon is alive and shown.</summary>
    bool IsEnabled { get; }
    WeaponTarget Target { get; }

    Task AttackLaneObject(WeaponTarget target);
    Task AttackBoss(WeaponTarget target);
    Task ChangeToHitCamera();
    Task ChangeToAttackCamera();
    Task ChangeBackToNormalCamera();
    Task KillPigeon();
    void SetEnabled(bool enable);
    void Update(float deltatime);
    void Reset();
    void Destroy();
}
