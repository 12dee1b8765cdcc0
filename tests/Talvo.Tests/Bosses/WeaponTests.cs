/*
 * Fires projectile and ray weapons at one target and checks flight, hits and the result of each
 * shot's task. Weapons take their projectiles and rays from a shared pool that the constructor
 * fills, while `_hits` counts the target's OnHit calls. Launcher and Mount build a weapon on a
 * slot, and Play advances weapon and scene together. The last tests cover groups, which choose the
 * next weapon and deploy several.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Pools;

namespace Talvo.Tests.Bosses;

/// <summary>Projectile and ray weapons, and their groups. The target starts 20 m ahead of the weapon.</summary>
public sealed class WeaponTests : StageTest
{
    /// <summary>
    /// Frames in one second, so each frame lasts 0.02 s.
    /// </summary>
    private const int Second = 50;

    private readonly StandardSharedPool _pool = new();
    private readonly TalvoWeaponTarget _target = new SceneObject("Target").Add<TalvoWeaponTarget>();
    private int _hits;

    public WeaponTests()
    {
        _target.Transform.Position = new(0, 0, 20);
        _target.OnHit = _ => _hits++;
        var ray = SceneObject.Template("Ray").Add<BossDisarmRay>();
        ray.ToScale = new SceneObject("Beam", ray.Transform);
        // One particle system serves as both. With a start speed of 4, a ray of 12 m needs a
        // lifetime of 12 / 4 = 3, which the ray test expects.
        ray.ToChangeTime = ray.ToChangeOffset = ray.ToScale.Add<ParticleSystem>();
        ray.ToChangeTime.StartSpeed = 4;
        _pool.AddPool<Ray>("Ray", [ray], 1, 3, _pool.DefaultGroup);
        _pool.AddPool("Projectile", [SceneObject.Template("Projectile").Add<Projectile>()], 1, 3, _pool.DefaultGroup);
        _pool.SpawnMissingPools();
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, -2)]
    public void A_projectile_curves_towards_a_moving_target_and_hits_after_its_flight_time(bool isMirrored, float side)
    {
        var weapon = Launcher(isMirrored);
        var shot = weapon.FireAt(_target);
        // Moved after the shot, yet the hit still comes at 2 s: the flight time is the 20 m at
        // launch divided by the speed of 10, not the 25 m of now.
        _target.Transform.Position += new Vector3(0, 0, 5);
        Play(weapon, seconds: 1);
        // Halfway through, the curves give 0.1 and 0.2 of the launch distance: 2 m to the side and
        // 4 m up. Mirroring flips the side only. The 15 m ahead is half of 20 m plus the 5 m the
        // target moved.
        Assert.InRange(Vector3.Distance(new(side, 4, 15), Objects.Find<Projectile>()!.Transform.Position), 0, 0.3f);

        Play(weapon, seconds: 0.9f);
        Assert.Equal(0, _hits);
        Play(weapon, seconds: 0.2f);
        Assert.Equal((true, 1, null), (Finish(shot), _hits, Objects.Find<Projectile>()));
    }

    [Fact]
    public void A_projectile_weapon_fires_only_while_it_is_enabled_and_has_a_target()
    {
        var weapon = Launcher();
        weapon.IsEnabled = false;
        // A disabled weapon does not take the target, so the Shoot after enabling still has none
        // and returns false.
        Finish(weapon.Target(_target));
        weapon.IsEnabled = true;
        Assert.False(Finish(weapon.Shoot()));

        Finish(weapon.Target(_target));
        // Stopping a different target leaves the current one in place.
        Finish(weapon.StopTarget(new SceneObject("Other").Add<TalvoWeaponTarget>()));
        var shot = weapon.Shoot();
        weapon.IsEnabled = false;
        Play(weapon, seconds: 2.1f);
        // Disabled before its first update, the weapon never moves its projectile, and the shot
        // ends as a miss although 2.1 s exceed the flight time. The projectile stays out until
        // Reset.
        Assert.Equal((false, Vector3.Zero), (Finish(shot), Objects.Find<Projectile>()!.Transform.Position));
        weapon.Reset();
        Assert.Null(Objects.Find<Projectile>());
    }

    [Fact]
    public void A_shot_that_was_reset_misses_even_if_its_projectile_has_been_reused()
    {
        var weapon = Launcher();
        var first = weapon.FireAt(_target);
        Play(weapon, seconds: 1);
        // Returns the projectile to the pool, where the second shot can pick it up. The first task
        // must not take the second shot's hit for its own, so there is one hit in all.
        weapon.Reset();
        var second = weapon.FireAt(_target);
        Play(weapon, seconds: 2.1f);
        Assert.Equal((false, true, 1), (Finish(first), Finish(second), _hits));
    }

    /// <summary>
    /// With a forced time of 0.5 the task ends with false before 0.8 s, while nothing has been hit
    /// yet. In both cases the ray goes on and hits once between 0.8 s and 1.1 s.
    /// </summary>
    [Theory]
    [InlineData(-1, false, true)]
    [InlineData(0.5f, true, false)]
    public void A_ray_spans_the_distance_to_its_target_and_hits_after_its_duration(float forcedTime, bool endsEarly, bool result)
    {
        var weapon = Mount(new RayWeaponFactory(new() { ForceHitTime = forcedTime }, View(), _pool.GetAccessor<Ray>("Ray")!));
        Assert.False(Finish(weapon.Shoot()));
        var shot = weapon.FireAt(_target);
        _target.Transform.Position = new(12, 0, 0);
        Play(weapon, seconds: 0.8f);
        var ray = Objects.Find<BossDisarmRay>()!;
        Assert.InRange(Vector3.Distance(Vector3.UnitX, ray.Transform.Forward), 0, 0.001f);
        Assert.Equal((12, 3, 12), (ray.ToScale.Transform.LocalScale.Z, ray.ToChangeTime.StartLifetime, ray.ToChangeOffset.StartSize.Y));
        Assert.Equal((endsEarly, 0), (shot.IsCompleted, _hits));

        Play(weapon, seconds: 0.3f);
        Assert.Equal((result, 1, null), (Finish(shot), _hits, Objects.Find<BossDisarmRay>()));
    }

    /// <summary>
    /// Each character is a weapon, '+' being enabled, and the last one is current. The search wraps
    /// to the start: "-++" skips index 0 and gives 1. If none is enabled the result is null, which
    /// IndexOf reports as -1, and Current stays. In random order the current weapon is not chosen
    /// again, so "++" can only give 0.
    /// </summary>
    [Theory]
    [InlineData("", false, -1)]
    [InlineData("+++", false, 0)]
    [InlineData("-++", false, 1)]
    [InlineData("---", false, -1)]
    [InlineData("++", true, 0)]
    public void After_its_last_weapon_a_group_chooses_the_next_enabled_one(string enabled, bool isRandom, int expected)
    {
        var weapons = enabled.Select(_ => Launcher()).ToArray();
        foreach (var (weapon, sign) in weapons.Zip(enabled))
            weapon.IsEnabled = sign == '+';
        var group = new BaseWeaponGroup
        {
            RandomOrder = isRandom,
            Weapons = weapons,
            Current = weapons.LastOrDefault(),
        };
        Assert.Equal(expected, Array.IndexOf(weapons, group.ChooseNext()));
        Assert.Same(expected < 0 ? weapons.LastOrDefault() : weapons[expected], group.Current);
    }

    /// <summary>
    /// Each weapon takes 1 s to activate, as Launcher sets. The disabled one costs no time, so two
    /// in turn need 2 s.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_group_deploys_its_enabled_weapons_at_once_or_in_turn(bool atOnce, float seconds)
    {
        var group = new BaseWeaponGroupFactory { ActivateAtOnce = atOnce }.GetWeaponGroup();
        group.Weapons = [Launcher(), Launcher(), Launcher()];
        group.Weapons[1].IsEnabled = false;
        var deployment = group.ActivateAll();
        Run((int)((seconds - 0.1f) * Second), 1f / Second);
        Assert.False(deployment.IsCompleted);
        // Integer division gives 12 frames, or 0.24 s, enough to pass the end that the previous
        // check stopped 0.1 s short of.
        Run(Second / 4, 1f / Second);
        Assert.True(deployment.IsCompleted);
    }

    private static TalvoWeaponView View()
    {
        var view = SceneObject.Template("Weapon").Add<TalvoWeaponView>();
        view._shootTransform = view.Transform;
        return view;
    }

    private static WeaponControl Mount(WeaponControlFactory factory, bool isMirrored = false)
    {
        var (weapon, slot) = (factory.CreateWeaponControl(), new SceneObject("Slot").Add<TalvoWeaponSlot>());
        slot._mirrorWeaponX = isMirrored;
        weapon.Mount(slot);
        weapon.IsEnabled = true;
        return weapon;
    }

    private static void Play(WeaponControl weapon, float seconds)
    {
        // Rounded because a product slightly above a whole number would otherwise add a frame.
        for (var frame = 0; frame < MathF.Round(seconds * Second); frame++)
        {
            // Mounted weapons are not updated by the scene here, so each frame updates the weapon
            // first and then runs the scene.
            weapon.OnUpdate(1f / Second);
            Run(1, 1f / Second);
        }
    }

    private WeaponControl Launcher(bool isMirrored = false)
    {
        ProjectileWeaponSetup setup = new()
        {
            XMoveCurve = Curve.Linear((0, 0), (0.5f, 0.1f), (1, 0)),
            YMoveCurve = Curve.Linear((0, 0), (0.5f, 0.2f), (1, 0)),
            ProjectileProgressCurve = Curve.Linear((0, 0), (1, 1)),
            ProjectileSpeed = 10,
            ForceActivateTime = 1,
        };
        return Mount(new ProjectileWeaponFactory(setup, View(), _pool.GetAccessor<Projectile>("Projectile")!), isMirrored);
    }
}
