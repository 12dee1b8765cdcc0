/*
 * Exercises spawned obstacles and moving boats on a test track whose only road template is 100
 * long. Each test sets up an object template, and Spawn then registers a one-line scheme, starts
 * the track and ticks it once to get a live instance. Template changes therefore come before
 * Spawn, while listeners added after it hear just what the test triggers. The test framework
 * creates the class anew for each test case, so no track is shared between them.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Data;
using Talvo.Events;
using Talvo.Track;
using Ending = Talvo.Track.LaneObjectObstacle.Ending;
using State = Talvo.Track.LaneObjectObstacle.State;

namespace Talvo.Tests.Track;

public class LaneObjectTests : StageTest
{
    private readonly TestTrack _track;

    public LaneObjectTests()
    {
        _track = new();
        _track.AddRoad("Road", 100);
    }

    [Fact]
    public void An_obstacle_comes_from_its_pool_as_good_as_new()
    {
        // With a pool of one, the second spawn below has to reuse this very instance, so state
        // left over from its first life would show.
        _track.AddLaneObject<LaneObjectObstacle>("A", poolSize: 1).ViewBroken = SceneObject.Template("Pieces");
        var obstacle = Spawn<LaneObjectObstacle>("1|0|0|A|0;0;50;0;0;0;1");
        obstacle.SwitchState(State.Broken);
        obstacle.MarkForDespawn();
        // The mirrored scale has to be undone on reuse as well, along with the broken view and the
        // despawn mark.
        obstacle.Transform.LocalScale = new(-1, 1, 1);
        Assert.Equal((true, false, false), Look(obstacle));

        // The despawn mark is carried out by this tick, which has to run before the object can be
        // spawned again.
        _track.Advance(0);
        Assert.False(obstacle.IsAlive);
        _track.World.SpawnStart(Vector3.Zero, Quaternion.Identity, null, 25);
        Assert.Equal((true, State.Normal, false), (obstacle.IsAlive, obstacle.ObstacleState, obstacle.NeedDespawn));
        Assert.Equal((false, true, true), Look(obstacle));
        Assert.Equal(Vector3.One, obstacle.Transform.LocalScale);

        // The broken view is a clone placed under the obstacle, so finding it by name tells that
        // the obstacle looks broken; the whole view is the root object.
        static (bool IsBroken, bool IsWhole, bool CanBeHit) Look(LaneObjectObstacle obstacle) =>
            (obstacle.SceneObject.FindInChildren("Pieces(Clone)") != null, obstacle.Root!.IsActive, obstacle.Colliders[0].Enabled);
    }

    /// <summary>
    /// The expected events add up over the calls: freezing raises disarmed and survived, a repeated
    /// freeze adds nothing, and breaking the obstacle later adds only destroyed. After a slide
    /// kick, breaking it no longer raises destroyed, so one obstacle is not credited twice.
    /// </summary>
    [Theory]
    [InlineData("disarmed, survived, destroyed", Ending.Frozen, Ending.Frozen, Ending.Broken)]
    [InlineData("disarmed, survived, destroyed", Ending.Frozen, Ending.Shattered, Ending.Shattered)]
    [InlineData("destroyed, disarmed, survived", Ending.Broken, Ending.Broken, Ending.Passed)]
    [InlineData("kicked, disarmed, survived", Ending.SlideKicked, Ending.Broken)]
    public void An_obstacle_counts_once_even_if_several_things_hit_it(string expected, params Ending[] endings)
    {
        // Both flags are needed, since the expected lists contain the event for disarmed enemies
        // and the one for survived drones.
        var template = _track.AddLaneObject<LaneObjectObstacle>("A");
        (template.IsEnemy, template.IsDrone) = (true, true);
        var obstacle = Spawn<LaneObjectObstacle>("1|0|0|A|0;0;50;0;0;0;1");
        var events = EventLocator.Find<CharacterEvents>();
        List<string> raised = [];
        events.DestroyedObstacle.AddListener(() => raised.Add("destroyed"));
        events.SlideKick.AddListener(() => raised.Add("kicked"));
        events.DisarmEnemies.AddListener(() => raised.Add("disarmed"));
        events.SurviveDrones.AddListener(() => raised.Add("survived"));

        foreach (var ending in endings)
            obstacle.End(ending);

        Assert.Equal(expected, string.Join(", ", raised));
    }

    /// <summary>
    /// When the ice uses its own collider, the obstacle's is switched off and the ice's
    /// LaneObjectCollider refers back to the obstacle, so that a hit still finds it. Otherwise the
    /// obstacle's own collider stays on.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_frozen_obstacle_can_be_hit_through_its_ice(bool hasIce)
    {
        var ice = SceneObject.Template("Ice");
        ice.Add<BoxCollider>();
        var frozen = ice.Add<FrozenObstacle>();
        frozen._useFrozenCollider = hasIce;
        frozen._defaultCollider = ice.Add<LaneObjectCollider>();
        var template = _track.AddLaneObject<LaneObjectObstacle>("A");
        template.ViewFrozen = ice;
        template._hasFrozenObstacleScript = true;

        var obstacle = Spawn<LaneObjectObstacle>("1|0|0|A|0;0;50;0;0;0;1");
        obstacle.SwitchState(State.Frozen);
        var view = obstacle.SceneObject.FindInChildren("Ice(Clone)")!;
        Assert.Equal((!hasIce, hasIce), (obstacle.Colliders[0].Enabled, view.Get<LaneObjectCollider>()!.Reference == obstacle));
    }

    [Fact]
    public void Ice_keeps_the_pose_in_which_the_obstacle_froze()
    {
        // The clip moves x by 1 per second, so x is about 0.5 after the first 25 frames. If the
        // ice went on playing, its arm would be near 1 after 25 more; with _syncAndStop it has to
        // stay at the x of the freeze.
        var swing = new AnimationClip { Name = "Swing", Length = 2 };
        swing.Tracks.Add(ClipTrack.Position("", Curve.Linear((0, 0), (2, 2)), new(), new()));
        var ice = SceneObject.Template("Ice");
        var frozen = ice.Add<FrozenObstacle>();
        var arm = new SceneObject("Arm", ice.Transform);
        (frozen._animationToSync, frozen._clipToSync, frozen._syncAndStop) = (AddPlayer(arm), swing, true);
        var template = _track.AddLaneObject<LaneObjectObstacle>("A");
        template.ViewFrozen = ice;
        (template._hasFrozenObstacleScript, template._syncFrozenAnim) = (true, true);
        (template._animationToSyncOnFreeze, template._clipToSyncOnFreeze) = (
            AddPlayer(template.Transform.GetChild("root")!.SceneObject),
            swing
        );

        var obstacle = Spawn<LaneObjectObstacle>("1|0|0|A|0;0;50;0;0;0;1");
        obstacle._animationToSyncOnFreeze!.Play("Swing");
        Run(frames: 25);
        var x = obstacle.Root!.Transform.LocalPosition.X;
        obstacle.SwitchState(State.Frozen);
        Run(frames: 25);
        Assert.InRange(x, 0.4f, 0.6f);
        Assert.Equal(x, obstacle.SceneObject.FindInChildren("Arm")!.Transform.LocalPosition.X, 0.001);

        ClipPlayer AddPlayer(SceneObject item)
        {
            var player = item.Add<ClipPlayer>();
            player.DefaultClip = swing;
            return player;
        }
    }

    [Fact]
    public void A_boat_drives_at_its_height_when_the_runner_comes_near_and_over_the_end_of_its_road()
    {
        // At 5 on a road that starts at 100 the boat stands at 105. Its x of 1.2 snaps to the lane
        // at 1.4, while the height of 0.5 is kept. With 60 as the last field it sets off once the
        // runner has passed 105 - 60 = 45.
        var boat = SpawnBoat("1|0|-10|Boat|1.2;0.5;5;0;0;0;1|60");
        Assert.Equal((LaneObjectMoving.MoveState.Idle, new(1.4f, 0.5f, 105)), (boat.MoveSt, boat.Transform.Position));
        _track.RunTo(50);
        Assert.Equal(LaneObjectMoving.MoveState.Moving, boat.MoveSt);
        // The boat drives on even when Advance gets 0, here from 105 across the road boundary at
        // 100 to about 91.
        for (var i = 0; i < 50; i++)
            _track.Advance(0);
        Assert.InRange(boat.Transform.Position.Z, 90, 92);
        Assert.Equal(0.5f, boat.Transform.Position.Y);

        var position = boat.Transform.Position;
        boat.SwitchState(State.Frozen);
        _track.Advance(0);
        Assert.Equal(position, boat.Transform.Position);
    }

    /// <param name="runner">The runner's position after the revive.</param>
    /// <param name="boat">Expected position of the boat, which started at 105 and had reached 75; 0 if it is despawned.</param>
    [Theory]
    [InlineData(30, 105)]
    [InlineData(60, 97.5f)]
    [InlineData(80, 0)]
    public void After_a_revive_the_runner_sees_a_boat_come_again(float runner, float boat)
    {
        // The boat sets off when the runner is at 45. A runner put back to 30 is before that
        // point, so the boat is at 105 again. At 60 he is 15 past it and the boat has covered half
        // as much, 105 - 7.5 = 97.5. At 80 he is already beyond the boat's 75, and the boat is
        // marked for despawn.
        var moving = SpawnBoat("1|0|-10|Boat|0;0;5;0;0;0;1|60");
        _track.RunTo(46);
        while (moving.Transform.Position.Z > 75)
            _track.Advance(0);
        // The runner is moved first, since ReviveReset places the boat by where the runner is now.
        _track.PathTransform.SetPosition(_track.PathTransform.Road, Lane.Middle, runner);
        _track.LaneObjects.ReviveReset();

        Assert.Equal(boat == 0, moving.NeedDespawn);
        if (boat != 0)
            Assert.Equal(boat, moving.Transform.Position.Z, 0.3);
    }

    private LaneObjectMoving SpawnBoat(string line)
    {
        // The longest spawn distance brings the boat at 105 onto the track while the runner is
        // still at the start.
        _track.AddLaneObject<LaneObjectMoving>("Boat", distance: LaneObjectSpawnDistance.Longest);
        return Spawn<LaneObjectMoving>(line);
    }

    /// <summary>Starts a track with the scheme and returns the nearest spawned object.</summary>
    private T Spawn<T>(string line)
        where T : LaneObjectBase
    {
        _track.AddScheme("Scheme", line);
        _track.Start();
        _track.Advance(0);
        var found = new List<T>();
        Objects.FindAll(found);
        // Several roads can carry the scheme at once, so the object with the smallest Z is taken.
        // If nothing was spawned, MinBy gives null and the test fails when it first uses the
        // result.
        return found.MinBy(item => item.Transform.Position.Z)!;
    }
}
