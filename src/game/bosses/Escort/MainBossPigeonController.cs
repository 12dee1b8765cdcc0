using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>
/// The carrier of the pigeons that escort the runner in a boss fight. Attacks and cameras apply to the active pigeon, and do nothing
/// without one.
/// </summary>
public interface MainBossPigeonController
{
    PathTransform pathTransform { get; }

    /// <summary>The view's transform; null before <see cref="Init"/>.</summary>
    Transform? transform { get; }

    /// <summary>The view's offset from <see cref="pathTransform"/>.</summary>
    Vector3 Offset { get; }

    /// <summary>Metres ahead of the runner.</summary>
    float Distance { get; }
    bool IsActive { get; }
    int AlivePigeons { get; }

    /// <summary>Called after each attack on the boss, even if the shot missed.</summary>
    Action? TargetHit { get; set; }

    void Init(PathTransform characterPathTransform);
    void Activate();
    void Update(float delatatime);

    /// <summary>Makes a random living pigeon the active one.</summary>
    void ActivateNextPigeon();
    WeaponTarget? GetActivePigeonTarget();
    Task EnableAttackCamera();
    Task ShootBoss(WeaponTarget target);
    Task ShootLaneObject(WeaponTarget target);
    Task DisableAttackCamera();
    Task KillActivePigeon();
    void Deactivate();
    void Destroy();

    /// <summary>Revives all pigeons.</summary>
    void Reset();
}
