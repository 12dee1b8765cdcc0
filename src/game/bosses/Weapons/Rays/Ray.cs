using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>The attack of a <see cref="RayWeaponControl"/>.</summary>
public abstract class Ray : PoolableWeaponAttack
{
    public virtual void SetPosition(Vector3 start, Vector3 end)
    {
        Transform.Position = start;
        Transform.LookAt(end);
    }
}
