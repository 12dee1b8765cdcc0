/*
 * Plays short runs with one gadget on the runner and checks its effect on obstacles, pickups and
 * the runner's look. The constructor sets the gadget data and names the events to record. Each
 * test then adds its gadget, wires the transforms it needs, calls StartRun and opens the gadget
 * with Space. Things are placed by their distance along the track, and the events they cause
 * collect in `_raised`, where both order and number matter.
 */
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;
using PickupType = Talvo.Track.LaneObjectPickup.PickupObjectType;

namespace Talvo.Tests.Run;

public class GadgetTests : RunnerTest
{
    public GadgetTests()
    {
        // With a running speed of 10, five seconds of use cover about 50 units, so a gadget opened
        // near distance 3 runs out around 53. The distances in the tests below rest on this.
        _data.AbilityData.Gadget = new()
        {
            HasGadget = true,
            Type = GadgetType.FreezeGun_01,
            Duration = 5,
            CoolDown = 10,
        };
        Listen(
            ("breaks", _events.DestroyedObstacle),
            ("disarms", _events.DisarmEnemies),
            ("drone", _events.SurviveDrones),
            ("coin", _events.CoinPickup)
        );
    }

    [Fact]
    public void The_freeze_gun_freezes_obstacles_ahead_and_shatters_them_on_contact()
    {
        var gun = AddGadget<GadgetFreezeGun>();
        gun._shootTransform = gun.Transform;
        gun.FreezRayBullet = MakeBullet();
        StartRun();
        Press(KeyCode.Space);
        var wall = PutFreezable(15);
        wall.DeactivateCollidersOnFreeze = true;
        var drone = PutFreezable(60);
        (drone.IsDrone, drone.IsEnemy) = (true, true);
        // The wall is still Normal at 13 and Frozen at 14.5, which places the freeze ahead of the
        // wall's own position at 15.
        RunTo(13);
        Assert.Equal(LaneObjectObstacle.State.Normal, wall.ObstacleState);
        RunTo(14.5f);
        Assert.Equal(LaneObjectObstacle.State.Frozen, wall.ObstacleState);
        RunTo(59);
        // Freezing the drone already raises "disarms" and "drone", while its "breaks" comes with
        // contact at about 60. That is why the list is compared both before and after that point.
        Assert.Equal(["breaks", "disarms", "drone"], _raised);
        Assert.Equal(LaneObjectObstacle.State.Frozen, drone.ObstacleState);
        RunTo(62);
        Assert.Equal(["breaks", "disarms", "drone", "breaks"], _raised);
        Assert.Null(Objects.Find<Bullet>());
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.05f)]
    public void Each_obstacle_that_freezes_on_contact_counts_once_at_any_frame_rate(float frame)
    {
        var gun = AddGadget<GadgetFreezeGun>();
        gun._shootTransform = gun.Transform;
        gun.FreezRayBullet = MakeBullet();
        StartRun();
        Press(KeyCode.Space);
        // The obstacles stand 2.1 apart, so that several are met in quick succession while bullets
        // are in flight.
        float[] distances = [8, 10.1f, 12.2f, 14.3f, 16.4f];
        foreach (var distance in distances)
            PutFreezable(distance);
        // The run lasts 1.7 s in both cases, as 85 frames of 0.02 s or 34 of 0.05 s. That is about
        // 17 units, enough to pass the last obstacle at 16.4.
        Run((int)(1.7f / frame), frame);
        Assert.Equal(distances.Length, _raised.Count(name => name == "breaks"));
    }

    [Fact]
    public void A_slide_under_an_obstacle_that_freezes_on_contact_counts_once_each_time_the_obstacle_is_spawned()
    {
        Listen(("slides under", _events.SlideUnderObstacle));
        var gun = AddGadget<GadgetFreezeGun>();
        gun._shootTransform = gun.Transform;
        gun.FreezRayBullet = MakeBullet();
        StartRun();
        var gate = PutObstacle(ObstacleType.SlideUnder, Lane.Middle, 12, bottom: 1.2f, top: 1.8f);
        gate.IsFreezable = true;
        Press(KeyCode.Space);
        RunTo(10);
        Press(KeyCode.Down);
        RunTo(14);
        Assert.Equal(["slides under"], _raised);

        // Moving the same object ahead and activating it again stands for a respawn. The slide
        // must count anew, so whatever marks the gate as already passed has to be cleared by
        // Activate.
        gate.Transform.Position = new(0, 0, 24);
        gate.Activate();
        RunTo(22);
        Press(KeyCode.Down);
        RunTo(26);
        Assert.Equal(["slides under", "slides under"], _raised);
    }

    [Fact]
    public void Bullets_pass_through_ignored_obstacle_types()
    {
        var gun = AddGadget<GadgetFreezeGun>();
        gun._shootTransform = gun.Transform;
        gun.FreezRayBullet = MakeBullet();
        gun.FreezRayBullet.ignore = [ObstacleType.RampUp];
        StartRun();
        Press(KeyCode.Space);
        var ramp = PutFreezable(35);
        // PutFreezable makes an Avoid obstacle, so the type is changed afterwards. The ramp stands
        // in front of the wall, and a frozen wall behind a Normal ramp shows that a bullet went
        // through.
        ramp.ObstacleType = ObstacleType.RampUp;
        var wall = PutFreezable(45);
        RunTo(27);
        Assert.Equal((LaneObjectObstacle.State.Normal, LaneObjectObstacle.State.Frozen), (ramp.ObstacleState, wall.ObstacleState));
    }

    [Fact]
    public void The_umbrella_breaks_obstacles_collects_and_protects_until_it_is_closed()
    {
        AddGadget<GadgetUmbrella>();
        StartRun();
        Press(KeyCode.Space);
        var crate = PutObstacle(ObstacleType.Avoid, Lane.Middle, 20);
        (crate.IsBreakable, crate.IsEnemy) = (true, true);
        PutPickup(PickupType.Coin, 30);
        // This obstacle is not breakable and would kill an unprotected runner. It adds nothing to
        // the expected list, which shows the protection of the open umbrella.
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 40);
        RunTo(45);
        Assert.Equal(["breaks", "disarms", "coin"], _raised);
        Assert.Equal(LaneObjectObstacle.State.Broken, crate.ObstacleState);

        PutObstacle(ObstacleType.Avoid, Lane.Middle, 57);
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 64);
        RunTo(54);
        // At 54 the five seconds are over and the gadget is no longer active, yet the obstacle at
        // 57 still does no harm. The one at 64 kills, even though Space was pressed in between,
        // because the cooldown of 10 s has not passed.
        Assert.False(_abilities.Gadget.IsActive());
        Press(KeyCode.Space);
        RunTo(62);
        Assert.Equal(3, _raised.Count);
        RunFor(0.5f);
        Assert.Equal("dies", _raised[^1]);
    }

    [Fact]
    public void The_runner_flashes_before_the_gadget_ends_but_is_outlined_only_while_protected()
    {
        AddGadget<GadgetVacuum>()._suckingTransform = _agent.Transform;
        _agent.Add<MeshRenderer>();
        StartRun();
        var control = _runner.CharacterControl!;
        var renderer = control.CharacterActor.SceneObject.Get<MeshRenderer>()!;
        Press(KeyCode.Space);
        // The watches add up to the gadget's five seconds: nothing until 3.8, flashing by 4.3, and
        // still flashing up to 4.7. After another 0.5 s the gadget has ended and the flash is
        // gone. Protection is switched on for the third watch alone, so the outline must show
        // there and nowhere else.
        Assert.Equal((false, false), Watch(3.8f));
        Assert.Equal((true, false), Watch(0.5f));
        control.StartProtection();
        Assert.Equal((true, true), Watch(0.2f));
        control.StopProtection();
        Assert.Equal((true, false), Watch(0.2f));
        RunFor(0.5f);
        Assert.Equal((false, false), Watch(0.5f));

        (bool Flashes, bool IsOutlined) Watch(float seconds)
        {
            var (flashes, isOutlined) = (false, false);
            // Looks after every fixed step and keeps any hit, since a single look at the end could
            // fall into a dark moment between two flashes.
            for (var time = 0f; time < seconds; time += Clock.FixedDelta)
            {
                RunFor(Clock.FixedDelta);
                flashes |= renderer.Overrides.GetFloat("_Flash") > 0;
                isOutlined |= renderer.Overrides.GetFloat("_Outline") > 0;
            }
            return (flashes, isOutlined);
        }
    }

    [Fact]
    public void The_vacuum_attracts_coins_and_delivers_caught_ones_after_it_ends()
    {
        var vacuum = AddGadget<GadgetVacuum>();
        vacuum._suckingTransform = vacuum.Transform;
        StartRun();
        Press(KeyCode.Space);
        var coins = new[] { 14, 20 }.Select(distance => PutPickup(PickupType.Coin, distance)).ToArray();
        var suitcase = PutPickup(PickupType.Suitcase, 16);
        suitcase.IsVacuumable = false;
        RunFor(0.1f);
        // Without `instant` the vacuum still delivers the coins it has already caught, so both
        // arrive after this call.
        _abilities.Gadget.Deactivate(instant: false);
        RunFor(0.7f);
        Assert.Equal(["coin", "coin"], _raised);
        Assert.All(coins, coin => Assert.True(coin.NeedDespawn));
        // After 0.8 s the runner is near 11, short of both coins, so the coin from 20 must have
        // been pulled towards the runner. The suitcase at 16 is not vacuumable and stays put.
        Assert.InRange(coins[1].Transform.Position.Z, 5, 13);
        Assert.Equal(16, suitcase.Transform.Position.Z);
    }

    [Fact]
    public void A_vacuum_stopped_instantly_releases_its_coins()
    {
        var vacuum = AddGadget<GadgetVacuum>();
        vacuum._suckingTransform = vacuum.Transform;
        StartRun();
        Press(KeyCode.Space);
        var coin = PutPickup(PickupType.Coin, 20);
        RunFor(0.1f);
        // A caught coin has its collider off. An instant stop has to switch it on again, or the
        // coin could no longer be picked up by touch.
        Assert.False(coin.Colliders[0].Enabled);
        _abilities.Gadget.Deactivate(instant: true);
        Assert.True(coin.Colliders[0].Enabled);
        RunFor(0.5f);
        Assert.Empty(_raised);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_vacuum_lets_go_of_coins_that_are_despawned_on_their_way(bool areSpawnedAgain)
    {
        var vacuum = AddGadget<GadgetVacuum>();
        vacuum._suckingTransform = vacuum.Transform;
        StartRun();
        Press(KeyCode.Space);
        var coin = PutPickup(PickupType.Coin, 20);
        RunFor(0.1f);
        _abilities.Gadget.Deactivate(instant: false);

        // Despawns the coin by hand while it is being pulled. In the second case it is also
        // spawned again far ahead at 100, where a vacuum that still held it would drag it away
        // from its new place.
        coin.Deactivate();
        coin.SceneObject.IsActive = false;
        if (areSpawnedAgain)
        {
            coin.Transform.Position = new(0, 0, 100);
            coin.SceneObject.IsActive = true;
            coin.Activate();
        }
        var position = coin.Transform.Position;
        RunFor(1);

        Assert.Empty(_raised);
        Assert.Equal(position, coin.Transform.Position);
    }

    /// <summary>
    /// Hangs the gadget on the agent and returns it, so that the test can set its transforms before
    /// StartRun.
    /// </summary>
    private T AddGadget<T>()
        where T : IGadget, new() => new SceneObject("Gadget", _agent.Transform).Add<T>();

    /// <summary>
    /// Builds a template with a collider of radius 0.3 and a child for the ray effect, which the
    /// gun uses as its bullet.
    /// </summary>
    private static Bullet MakeBullet()
    {
        var bullet = SceneObject.Template("Bullet");
        bullet.Add<SphereCollider>().Radius = 0.3f;
        bullet.Layer = Layers.Number("Character");
        var made = bullet.Add<Bullet>();
        made._effectTransform = new SceneObject("Ray", bullet.Transform).Transform;
        return made;
    }

    private LaneObjectObstacle PutFreezable(float distance)
    {
        var obstacle = PutObstacle(ObstacleType.Avoid, Lane.Middle, distance);
        obstacle.IsFreezable = true;
        return obstacle;
    }
}
