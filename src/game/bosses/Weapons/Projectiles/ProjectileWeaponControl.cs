/*
 * Launches pooled projectiles and steers them towards a target that may move. Shoot spawns one,
 * records its launch geometry in a ProjectileData, and then waits for the computed flight time.
 * Meanwhile OnUpdate moves each entry of _activeProjectiles along the curves. The list also acts
 * as the claim on a hit: DeSpawnAttacks clears it, so a waiting Shoot that no longer finds its
 * flight returns false and reports no hit.
 */
using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Fires projectiles along a curved path that moves with the target. While the weapon is disabled, they stand still.</summary>
public class ProjectileWeaponControl : BaseWeaponControl
{
    /// <summary>How far ahead the path is sampled for a projectile's heading, as a fraction of the flight.</summary>
    private const float LookAhead = 0.01f;

    private readonly ProjectileWeaponSetup _setup;
    private readonly SharedPoolAccessor<Projectile> _poolAccessor;
    private readonly List<ProjectileData> _activeProjectiles = [];

    public ProjectileWeaponControl(ProjectileWeaponSetup setup, WeaponView view, SharedPoolAccessor<Projectile> pool)
        : base(setup, view, pool) => (_setup, _poolAccessor) = (setup, pool);

    protected override bool RunsSteps => IsEnabled;

    public override async Task<bool> Shoot()
    {
        if (!IsEnabled || !HasView || CurrentTarget is not { } target)
            return false;
        var muzzle = View.ShootTransform;
        if (_poolAccessor.Spawn(muzzle.Position, muzzle.Rotation) is not { } projectile)
            return false;
        var offset = muzzle.Position - target.TargetTransform.Position;
        // Distance and duration are fixed at launch, so a moving target shifts the path without
        // changing the arrival time. With speed 20 and distance 10, progress grows by 2 per second
        // and the flight lasts 0.5 seconds.
        var flight = new ProjectileData
        {
            view = projectile,
            Target = target.TargetTransform,
            OffsetToTarget = offset,
            StartEndDistance = offset.Length(),
            progressPercentPerSec = _setup.ProjectileSpeed / offset.Length(),
            Rotation = Geometry.LookRotation(-offset, muzzle.Up),
            Mirror = Slot?.MirrorWeaponX == true,
        };
        _activeProjectiles.Add(flight);
        await View.Shoot();
        projectile.PlayFx(WeaponAttackFxType.Shoot, null);
        await Wait.Seconds(flight.StartEndDistance / _setup.ProjectileSpeed);

        // After a reset, the pooled instance may be alive again as the projectile of another shot.
        if (!IsEnabled || !HasView || !_activeProjectiles.Remove(flight))
            return false;
        TargetHit?.Invoke(target);
        projectile.PlayFx(WeaponAttackFxType.Hit, flight.Target);
        target.OnHit?.Invoke(this);
        _poolAccessor.DeSpawn(projectile);
        return true;
    }

    public override void OnUpdate(float deltatime)
    {
        if (IsEnabled)
            foreach (var flight in _activeProjectiles)
                Advance(flight, deltatime);
        View.OnUpdate(deltatime);
    }

    protected override void DeSpawnAttacks()
    {
        base.DeSpawnAttacks();
        _activeProjectiles.Clear();
    }

    private void Advance(ProjectileData flight, float deltatime)
    {
        flight.Progress += flight.progressPercentPerSec * deltatime;
        var (point, next) = (PathAt(flight, flight.Progress), PathAt(flight, MathF.Min(flight.Progress + LookAhead, 1)));
        flight.view.Transform.Position = flight.Target.Position + flight.OffsetToTarget + next;
        // At the end of the path, or where both samples coincide, there is no forward direction to
        // look along, so the last rotation stays.
        if (flight.Progress < 1 && next != point)
            flight.view.Transform.Rotation = Geometry.LookRotation(next - point);
    }

    /// <summary>Relative to the shoot point at launch.</summary>
    private Vector3 PathAt(ProjectileData flight, float progress)
    {
        var along = _setup.ProjectileProgressCurve.Evaluate(progress);
        // At distance 10, a path fraction of 0.5 with a sideways value of 0.2 gives 2 to the side,
        // or -2 if mirrored, and 5 ahead.
        var point = new Vector3((flight.Mirror ? -1 : 1) * _setup.XMoveCurve.Evaluate(along), _setup.YMoveCurve.Evaluate(along), along);
        return Vector3.Transform(point * flight.StartEndDistance, flight.Rotation);
    }
}
