using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>A projectile in flight.</summary>
public class ProjectileData
{
    public required PoolableWeaponAttack view;

    /// <summary>The space of the path, whose z axis points at the target's position at launch.</summary>
    public Quaternion Rotation;

    /// <summary>From the target to the shoot point, at launch.</summary>
    public Vector3 OffsetToTarget;
    public float progressPercentPerSec;

    /// <summary>From 0 to 1.</summary>
    public float Progress;
    public float StartEndDistance;
    public bool Mirror;
    public required Transform Target;
}
