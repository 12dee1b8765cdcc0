/*
 * Covers how a run ends and goes on: death, revive, protection, the time limit and the behaviour
 * of a winner. Tests place obstacles or triggers, step the runner past them and compare _raised,
 * where "dies" marks the start of a death and "dead" its report after the animation. Where a test
 * subscribes Revive to CharacterDied, the revive happens within that report. DisableCollisions
 * puts the runner into the winner's state.
 */
using Talvo.Character;
using Talvo.Effects;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class DeathTests : RunnerTest
{
    [Fact]
    public void Death_is_reported_after_its_animation_and_input_is_ignored_meanwhile()
    {
        StartRun();
        var wall = PutObstacle(ObstacleType.Avoid, Lane.Middle, 50);
        RunTo(49);
        RunFor(0.2f);
        Assert.Equal(["dies"], _raised);
        var position = Position;

        // The key falls into the death animation. Position is compared exactly below, so even a
        // small sideways move would fail the test.
        Press(KeyCode.Left);
        RunFor(1.6f);
        Assert.Equal(["dies"], _raised);
        RunFor(1);
        Assert.Equal(["dies", "dead"], _raised);
        Assert.Equal(position, Position);
        Assert.InRange(position.Z, 49, wall.Transform.Position.Z - 0.5f);
        Assert.True(_run.NeedRevive);
        Assert.Equal([FxEventType.INGAME_LO_CharacterHit, FxEventType.INGAME_CH_ObstacleHit], EffectRecorder.Played);
    }

    [Theory]
    [InlineData(50, 20)]
    [InlineData(25, 3)]
    [InlineData(105, 75)]
    public void A_revive_goes_back_and_protects_for_four_seconds(float wall, float back)
    {
        StartRun();
        var obstacle = PutObstacle(ObstacleType.Avoid, Lane.Middle, wall);
        _runner.CharacterDied += _runner.Revive;
        // For a wall at 50 this is 4.7 + 2.1 = 6.8 seconds: the way to the wall at 10 m/s, then
        // enough time for the death animation and the revive.
        RunFor((wall - 3) / 10 + 2.1f);
        Assert.Equal(["dies", "dead"], _raised);
        Assert.False(_runner.IsCharacterDead());
        // The runner goes back about 30 m, from 50 to 20, but not behind the start, so 25 leads to
        // 3. A wall at 105 stands on the second road and leads back to 75 on the first.
        Assert.InRange(Distance, back - 1, back + 2);

        // The runner passes the same wall again while still protected. The next obstacle is 15 m
        // ahead, about 1.5 seconds later, when the four seconds are over; only "dies" is added
        // because its animation is still playing.
        RunFor(3.5f);
        Assert.InRange(_runner.transform.Position.Z, obstacle.Transform.Position.Z, 200);
        Assert.Equal(2, _raised.Count);
        PutObstacle(ObstacleType.Avoid, Lane.Middle, Position.Z + 15);
        RunFor(2);
        Assert.Equal(3, _raised.Count);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(110)]
    public void A_stretch_that_is_run_again_after_a_revive_counts_once(float wall)
    {
        var total = 0f;
        _events.DistanceTaken.AddListener(distance => total += distance);
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Middle, wall);
        _runner.CharacterDied += _runner.Revive;
        RunFor((wall - 3) / 10 + 2.1f);
        // Distance keeps the progress made before the death although the runner now stands further
        // back.
        Assert.InRange(_runner.Distance, wall - 6, wall - 3);

        RunFor(5);

        Assert.InRange(_runner.Distance, wall, 200);
        Assert.Equal(_runner.transform.Position.Z - CharacterManager.StartDistance, _runner.Distance, 0.5f);
        // The sum of the reported steps equals the distance, so the repeated stretch was not
        // reported a second time.
        Assert.Equal(_runner.Distance, total, 0.1f);
    }

    [Fact]
    public void A_revive_does_not_move_back_onto_a_road_that_forbids_it()
    {
        // The wall is 10 m into the second road, so going back 30 m would end on the first road.
        // With this flag the runner is put at the beginning of the second road instead.
        _firstRoad.RoadLogicInstance._onReviveDoNotMoveBackToIt = true;
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 110);
        _runner.CharacterDied += _runner.Revive;
        RunFor(13);
        Assert.Equal(_secondRoad, _runner.GetCurrentRoad());
        Assert.InRange(Distance, 0, 5);
    }

    [Theory]
    [InlineData(19.5f, "disarms, kicks")]
    [InlineData(21, "disarms, kicks")]
    [InlineData(23, "disarms")]
    public void A_protected_runner_still_kicks_a_guard_with_a_slide_that_starts_late(float start, string expected)
    {
        Listen(("kicks", _events.SlideKick), ("disarms", _events.DisarmEnemies));
        StartRun();
        var guard = PutObstacle(ObstacleType.Avoid, Lane.Middle, 20);
        guard.IsBreakable = guard.IsEnemy = guard.IsSlideKickable = true;
        _runner.SetCharacterProtection(true);
        // The guard stands at 20. A slide begun at 21, just after passing through it, still kicks,
        // while one begun at 23 is too late.
        RunTo(start);
        Press(KeyCode.Down);
        RunTo(30);
        Assert.Equal(expected, string.Join(", ", _raised));
    }

    [Fact]
    public void A_gap_kills_and_moves_a_protected_runner_to_the_lane_around_it()
    {
        StartRun();
        PutTrigger(RoadTrigger.TriggerType.Death, 20).EscapeLane = Lane.Right1;
        PutTrigger(RoadTrigger.TriggerType.Death, 40).DeathType = LaneObjectObstacle.DeathAnimation.DeathElectric;
        // Two seconds of protection cover the gap at 20 but have run out before the trigger at 40,
        // which therefore kills.
        _runner.StartTimedCharacterTimedProtection(2);
        RunTo(30);
        Assert.Equal(Lane.Right1, _runner.PathTransform.Lane);
        Assert.Empty(_raised);
        RunFor(1.5f);
        Assert.Equal(["dies"], _raised);
        Assert.Equal([FxEventType.INGAME_CH_OBSTACLE_HIT_LASER], EffectRecorder.Played);
    }

    [Theory]
    [InlineData(KeyCode.Up, 0.02f)]
    [InlineData(KeyCode.Left, 0.05f)]
    public void A_key_pressed_just_before_a_revive_has_no_effect_after_it(KeyCode key, float frame)
    {
        Listen(("jumps", _events.Jump));
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 20);
        _runner.CharacterDied += _runner.Revive;
        RunFor(1.8f);
        // Pressing and releasing in turn gives new key presses right up to the revive, whichever
        // frame it falls in. A press left over from the death would show as a jump or a lane
        // change.
        for (var isPressed = true; _runner.IsCharacterDead(); isPressed = !isPressed)
        {
            _device.Press(isPressed ? [key] : []);
            Run(1, frame);
        }
        _device.Press();
        RunFor(1);
        Assert.Equal(["dies", "dead"], _raised);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_winner_leaves_a_lane_that_a_trigger_closes(bool isAlreadyClosed)
    {
        StartRun();
        PutTrigger(RoadTrigger.TriggerType.LaneConstraint, 20).EnabledLanes = Lane.Left1 | Lane.Right1;
        // At 25 the trigger has already closed the lane, yet the runner stays in it until the
        // victory; at 15 the victory comes first. Both neighbours are equally near, and the left
        // one is taken.
        RunTo(isAlreadyClosed ? 25 : 15);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        _runner.DisableCollisions();
        RunTo(30);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Equal(-1.4f, Position.X, 0.001f);
    }

    [Fact]
    public void The_winner_does_not_change_to_an_outer_lane_that_opens_after_the_victory()
    {
        StartRun();
        PutTrigger(RoadTrigger.TriggerType.LaneConstraint, 30).EnabledLanes = Lane.Middle | Lane.Right1 | Lane.Right2;
        // The first press leads to Right1. The second asks for Right2, which opens only at 30,
        // after the victory.
        foreach (var press in Enumerable.Range(0, 2))
        {
            Press(KeyCode.Right);
            RunFor(0.2f);
        }
        _runner.DisableCollisions();
        RunFor(3);
        Assert.Equal(Lane.Right1, _runner.PathTransform.Lane);
    }

    [Fact]
    public void The_winner_jumps_over_a_gap_and_passes_through_obstacles()
    {
        Listen(("jumps", _events.Jump));
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 20);
        PutTrigger(RoadTrigger.TriggerType.Death, 30).DeathType = LaneObjectObstacle.DeathAnimation.DeathFall;

        // The obstacle at 20 must raise nothing, whereas the gap at 30 is answered with a jump
        // that no key asked for.
        _runner.DisableCollisions();
        RunTo(40);

        Assert.Equal(["jumps"], _raised);
    }

    [Fact]
    public void A_time_limit_ends_the_run_and_a_revive_extends_it()
    {
        _data.LevelData.Time = 5;
        var times = new List<float>();
        // The event passes the elapsed time and the limit, so the list holds the time left: 5 -
        // 4.5 = 0.5.
        _events.StaminaChanged.AddListener((time, most) => times.Add(most - time));
        StartRun();
        RunFor(4.5f);
        Assert.Empty(_raised);
        Assert.Equal(0.5f, times[^1], 0.1);

        // Set to true beforehand so that the false asserted below has to come from the run itself.
        _run.NeedRevive = true;
        _runner.CharacterDied += _runner.Revive;
        RunFor(1);
        Assert.Equal(["dead"], _raised);
        Assert.False(_run.NeedRevive);
        // The revive at about 5 seconds grants another 5, so the run still goes on at 9.5 and has
        // ended again at 10.5. Running out of time reports "dead" without "dies".
        RunFor(4);
        Assert.Equal(["dead"], _raised);
        RunFor(1);
        Assert.Equal(["dead", "dead"], _raised);
    }
}
