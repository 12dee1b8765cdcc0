namespace Talvo.Bosses;

/// <summary>
/// One weapon. A shot is the sequence <see cref="Target"/>, <see cref="PlayPreShootEffect"/>, <see cref="Shoot"/> and, after a hit, <see
/// cref="PlayPostShootEffect"/> and <see cref="StopTarget"/>.
/// </summary>
public interface WeaponControl
{
    Action<WeaponTarget>? TargetHit { get; set; }

    /// <summary>The step's duration in scaled seconds. If it is negative, the step lasts as long as the view takes.</summary>
    float ForceActivateTime { get; }

    /// <inheritdoc cref="ForceActivateTime"/>
    float ForcePreShootTime { get; }

    /// <inheritdoc cref="ForceActivateTime"/>
    float ForcePostShootTime { get; }

    /// <inheritdoc cref="ForceActivateTime"/>
    float ForceDeActivateTime { get; }
    bool IsEnabled { get; set; }
    WeaponView View { get; }

    void Mount(WeaponSlot slot);
    Task Target(WeaponTarget target);
    Task StopTarget(WeaponTarget target);
    Task Activate();
    Task PlayPreShootEffect();

    /// <summary>Returns true if the attack hit. Several attacks can be in flight at once.</summary>
    Task<bool> Shoot();
    Task PlayPostShootEffect();
    Task Deactivate();
    void OnUpdate(float deltatime);
    void Destroy();

    /// <summary>Despawns the attacks in flight and clears the target.</summary>
    void Reset();
}
