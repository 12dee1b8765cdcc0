using Stage;
using Talvo.Data;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>The settings of a <see cref="ProjectileWeaponControl"/>.</summary>
public class ProjectileWeaponSetup : WeaponSetup
{
    public AssetData Projectile = new();

    /// <summary>The sideways offset along the path from 0 to 1, as a fraction of the launch distance.</summary>
    public Curve XMoveCurve = new();

    /// <summary>The vertical offset along the path from 0 to 1, as a fraction of the launch distance.</summary>
    public Curve YMoveCurve = new();

    /// <summary>Maps the fraction of the flight time to the fraction of the path.</summary>
    public Curve ProjectileProgressCurve = new();

    /// <summary>Metres of launch distance per second.</summary>
    public float ProjectileSpeed;

    public override WeaponControlFactory GetWeaponControlFactory(SingleCopyAssetManager assets, SharedPool pool) =>
        new ProjectileWeaponFactory(this, LoadView(assets), GetPool<Projectile>(pool, Projectile));
}
