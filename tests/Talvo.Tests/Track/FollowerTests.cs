/*
 * Checks the positions that a FollowerMover and a PigeonControllerPipsa reach as time passes and
 * the runner moves. Both take their place from _runner, which starts at 90 on the first of two
 * joined roads of 100 metres, so that targets can lie beyond the joint. Advance moves the runner
 * alone; the follower or pigeon changes its place only when the test updates it, which keeps the
 * two causes apart.
 */
using System.Numerics;
using Talvo.Bosses;
using Talvo.Track;

namespace Talvo.Tests.Track;

/// <summary>The two ways of staying ahead of the runner: the follower mover and the support controller.</summary>
public sealed class FollowerTests : StageTest
{
    private readonly PathTransform _runner;
    private readonly Road _first = TestRoads.Make(100);

    public FollowerTests()
    {
        TestRoads.Join(_first, TestRoads.Make(100));
        _runner = PathTransform.Create("Runner", _first, Lane.Left1, 90);
    }

    /// <summary>
    /// The distance starts at 30 and shrinks by 5 a second towards 20. After 0.1 seconds it is
    /// 29.5, whether the runner has moved or not. After 5 seconds it would be 5, but it stops at
    /// the target.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(0.1f, 0, 29.5f)]
    [InlineData(0.1f, 15, 29.5f)]
    [InlineData(5, 15, 20)]
    public void The_distance_closes_in_at_its_speed_however_far_the_runner_has_moved(float seconds, float advance, float expected)
    {
        var follower = PathTransform.Create("Follower", _runner);
        FollowerMover mover = new()
        {
            FollowedTransform = _runner,
            FollowerTransform = follower,
            Speed = 5,
        };
        mover.MoveInstant(30);
        mover.UpdateFollower(0);
        mover.TargetDistance = 20;

        Advance(advance);
        mover.UpdateFollower(seconds);

        AssertNear(new(0, 0, 90 + advance + expected), follower.Transform.Position);
    }

    [Fact]
    public void A_pigeon_closes_in_on_its_place_and_obeys_a_trigger_until_the_next_road()
    {
        var pigeon = Spawn(new(0, 2, 84));
        var view = Objects.Find<PigeonView>()!.Transform;
        Advance(1);
        pigeon.Update(0.1f);
        // The place of the pigeon is 91 + 4 = 95. It has come 1.5 metres closer from its start at
        // 84 and is still on its way.
        AssertNear(new(0, 2, 85.5f), view.Position);

        var trigger = new SceneObject("Zone").Add<SupportTrigger>();
        trigger.SceneObject.Add<BoxCollider>().Center = new(0, 2, 95);
        (trigger.FullFollow, trigger.UseCustomDistance, trigger.Distance) = (true, true, 6);
        Run(3);
        pigeon.Update(10);
        // The trigger replaces the distance of 4 by 6, so the pigeon is at 91 + 6 = 97, and it
        // leaves the middle for x = -1.4.
        AssertNear(new(-1.4f, 2, 97), view.Position);

        Advance(20);
        pigeon.Update(10);
        // The runner is now at 111, on the second road, so the trigger has lost its hold: 111 + 4
        // = 115, back in the middle.
        AssertNear(new(0, 2, 115), view.Position);
    }

    [Fact]
    public void A_pigeon_that_is_spawned_again_while_it_leaves_stays()
    {
        var pigeon = Spawn(default);
        var view = Objects.Find<PigeonView>()!;
        var leaving = pigeon.AnimateDespawn(null);
        // Stops in the middle of the flight away, which the height confirms, so that the next
        // spawn interrupts it.
        Run(50);
        Assert.InRange(view.MovableTransform.LocalPosition.Y, 2.6f, 2.8f);

        pigeon.Spawn(default, Quaternion.Identity);
        // The interrupted despawn is run to its end, since its last step must not switch off the
        // pigeon that has been spawned again.
        Finish(leaving);

        Assert.Equal((true, Vector3.UnitX), (pigeon.IsActive, view.MovableTransform.LocalPosition));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"Expected {expected}, but was {actual}.");

    private PigeonControllerPipsa Spawn(Vector3 position)
    {
        var view = SceneObject.Template("Pigeon").Add<PigeonView>();
        view._movableTransfrom = new SceneObject("Movable", view.Transform).Transform;
        // A position other than zero shows whether a new spawn restores the place from the
        // template or just clears it.
        view._movableTransfrom.LocalPosition = Vector3.UnitX;
        PigeonControllerPipsa pigeon = new()
        {
            Distance = 4,
            FollowOffset = new(0, 2, 0),
            ToFollowTransform = _runner,
        };
        pigeon.SetView(view.SceneObject);
        pigeon.Init();
        pigeon.Spawn(position, Quaternion.Identity);
        return pigeon;
    }

    private void Advance(float metres)
    {
        _runner.Move(metres);
        // The tests compare world positions, so these must be up to date after the move along the
        // path.
        _runner.RecalculateWorldPosition(true);
    }
}
