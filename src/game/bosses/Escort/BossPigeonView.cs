using Stage;

namespace Talvo.Bosses;

/// <summary>The model of an escort pigeon.</summary>
public interface BossPigeonView
{
    Transform ViewTransform { get; }
    WeaponSlot WeaponSlot { get; }

    /// <summary>Set by <see cref="InitWeaponTarget"/>.</summary>
    WeaponTarget Target { get; }

    void InitWeaponTarget();

    /// <summary>Completes when the hit effect has ended.</summary>
    Task PlayHit();
    Task PlayShoot();
    void ResetView();
    void Destroy();
}
