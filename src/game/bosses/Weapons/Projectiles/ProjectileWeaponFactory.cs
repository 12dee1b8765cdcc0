using Stage;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Creates projectile weapons that share one pool.</summary>
public class ProjectileWeaponFactory(ProjectileWeaponSetup setup, TalvoWeaponView view, SharedPoolAccessor<Projectile> pool)
    : WeaponControlFactory
{
    public WeaponControl CreateWeaponControl() =>
        new ProjectileWeaponControl(setup, Objects.Instantiate(view), pool.GetAccessorForSamePool()!);

    /// <summary>The view's template belongs to its asset bundle and stays loaded.</summary>
    public void Destroy() => pool.Destroy();
}
