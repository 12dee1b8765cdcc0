/*
 * Shows a pooled ray between the muzzle and the target, and reports the hit once the ray has been
 * visible for HitDuration. Shoot wraps ShootRay in a time limit, while OnUpdate keeps both ends of
 * each listed ray attached. DeSpawnAttacks empties _activeRays, which makes a ShootRay that is
 * still waiting end without a hit.
 */
using Korvat.Client.Util.Async;
using Stage;
using Talvo.Effects;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Fires rays that span the distance to the target for a fixed time and then hit.</summary>
public class RayWeaponControl : BaseWeaponControl
{
    private readonly RayWeaponSetup _setup;
    private readonly SharedPoolAccessor<Ray> _rayPool;
    private readonly List<RayWrapper> _activeRays = [];

    public RayWeaponControl(RayWeaponSetup setup, WeaponView view, SharedPoolAccessor<Ray> pool)
        : base(setup, view, pool) => (_setup, _rayPool) = (setup, pool);

    /// <summary>Enabling or disabling the weapon also shows or hides its view.</summary>
    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set
        {
            if (value != base.IsEnabled)
                View.SceneObject.IsActive = base.IsEnabled = value;
        }
    }

    public override Task<bool> Shoot() => TaskUtils.RunWithDuration(ShootRay, _setup.ForceHitTime, false);

    public override void OnUpdate(float deltatime)
    {
        if (IsEnabled)
            foreach (var ray in _activeRays)
                Stretch(ray);
    }

    protected override void DeSpawnAttacks()
    {
        base.DeSpawnAttacks();
        _activeRays.Clear();
    }

    private async Task<bool> ShootRay()
    {
        if (!HasView || CurrentTarget is not { } target)
            return false;
        await View.Shoot();
        // Read after the view's shoot step, so the ray starts where the muzzle is by then.
        var muzzle = View.ShootTransform;
        if (_rayPool.Spawn(muzzle.Position, muzzle.Rotation) is not { } ray)
            return false;
        var active = new RayWrapper(ray, target);
        _activeRays.Add(active);
        // Without this call the ray would keep its spawn pose until the next OnUpdate.
        Stretch(active);
        ray.PlayFx(WeaponAttackFxType.Shoot, muzzle);
        await Wait.Seconds(_setup.HitDuration);
        if (!HasView || !_activeRays.Remove(active))
            return false;
        ray.PlayFx(WeaponAttackFxType.Hit, target.TargetTransform);
        _rayPool.DeSpawn(ray);
        target.OnHit?.Invoke(this);
        TargetHit?.Invoke(target);
        return true;
    }

    /// <summary>
    /// Reads both positions anew on each call, so the ray follows a moving muzzle as well as a
    /// moving target.
    /// </summary>
    private void Stretch(RayWrapper active) => active.Ray.SetPosition(View.ShootTransform.Position, active.Target.TargetTransform.Position);
}
