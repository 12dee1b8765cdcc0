using Stage;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Creates ray weapons that share one pool.</summary>
public class RayWeaponFactory(RayWeaponSetup setup, TalvoWeaponView view, SharedPoolAccessor<Ray> pool) : WeaponControlFactory
{
    public WeaponControl CreateWeaponControl() => new RayWeaponControl(setup, Objects.Instantiate(view), pool.GetAccessorForSamePool()!);

    /// <inheritdoc cref="ProjectileWeaponFactory.Destroy"/>
    public void Destroy() => pool.Destroy();
}
