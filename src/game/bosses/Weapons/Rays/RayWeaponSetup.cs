using Talvo.Data;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>The settings of a <see cref="RayWeaponControl"/>.</summary>
public class RayWeaponSetup : WeaponSetup
{
    public AssetData Ray = new();

    /// <summary>Seconds for which a ray is shown before it hits.</summary>
    public float HitDuration = 1;

    /// <summary>Unless it is negative, a shot returns false after this many seconds, and its ray hits independently.</summary>
    public float ForceHitTime = -1;

    public override WeaponControlFactory GetWeaponControlFactory(SingleCopyAssetManager assets, SharedPool pool) =>
        new RayWeaponFactory(this, LoadView(assets), GetPool<Ray>(pool, Ray));
}
