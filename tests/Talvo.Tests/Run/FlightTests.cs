/*
 * Covers flight: taking off, constraints set by road triggers, landing and a failed change of
 * control. The constructor starts the run and takes off, so each test begins in the air. The
 * numbers follow from the provider set there: flight is 1.5 times as fast as running, 15 instead
 * of 10 m/s, and 4 m high.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class FlightTests : RunnerTest
{
    public FlightTests()
    {
        // Has to be in the data before StartRun, which initialises the abilities from it.
        _data.AbilityData.FlyControlProvider = new TalvoStandardFlyControlProvider
        {
            _type = FlyAmplitudeType.Curvy,
            _blendStrengthX = 4,
            _dampingX = 1,
            _blendStrengthY = 2,
            _dampingY = 2,
            _blendToTargetSpeedX = 7,
            _blendToTargetSpeedY = 5,
            _speedMultiplier = 1.5f,
            _offset = new(0, 4, 0),
            _horizontalAmplitudeLimit = 1,
            _verticalAmplitudeLimit = 0.5f,
            _speedAmplitudeLimit = 30,
        };
        StartRun();
        _runner.ActivateFlyMode();
    }

    [Fact]
    public void The_runner_flies_over_obstacles_and_lands_protected()
    {
        // The obstacle is 8 m high and the flight only 4, so the runner goes through its box and
        // must not collide at all.
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 10, top: 8, length: 8);
        var airTime = 0f;
        _events.AirTime.AddListener(seconds => airTime += seconds);
        RunFor(1);
        Assert.True(_runner.IsFlyMode());
        Assert.Equal(18, Distance, 0.5);
        Assert.Equal(4, Position.Y, 0.001);
        Assert.Equal(1, airTime, 0.05);

        _runner.DeactivateFlyMode(instant: false);
        Assert.True(_runner.IsRunMode());
        // Run mode returns at once while the runner is still coming down. This obstacle is reached
        // about 1.2 seconds later and must not kill, which shows the protection after landing.
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 30);
        RunFor(2);
        Assert.Equal(0, Position.Y);
        Assert.Empty(_raised);
        Assert.Equal(["blend to run camera"], _run.Calls);
    }

    [Fact]
    public void An_obstacle_touched_in_the_frame_of_the_take_off_has_no_effect_after_the_landing()
    {
        Listen(("big jump", _events.SpringBoard));
        _runner.SwitchNormalMode();
        var springboard = PutObstacle(ObstacleType.SpringBoard, Lane.Middle, 50);
        // Reported by hand with no frame before the take-off, so the collision is still waiting
        // when the control changes. It must be dropped, not acted on after landing.
        _runner.OnCollidedToLaneObject(springboard, springboard.Colliders[0]);
        _runner.ActivateFlyMode();
        RunFor(0.5f);
        _runner.DeactivateFlyMode(instant: false);
        RunFor(0.5f);
        Assert.Empty(_raised);
    }

    [Fact]
    public void Flight_constraints_last_until_the_next_road()
    {
        // Replaces the height of 4 by 1. The later triggers force the runner into Right1 and set
        // the base speed to 20, which makes 20 * 1.5 = 30 in flight.
        PutTrigger(RoadTrigger.TriggerType.FlyOffsetConstraint, 20).FlyOffset = new(0, 1, 0);
        var lanes = PutTrigger(RoadTrigger.TriggerType.FlyConstraint, 40);
        (lanes.FlyLanes, lanes.ForceSwapFlyLane, lanes.SwapFlyLane) = (Lane.Right1, true, Lane.Right1);
        PutTrigger(RoadTrigger.TriggerType.FlySpeedConstraint, 60).Speed = 20;
        RunTo(90);
        // Right1 is the only lane allowed here, so the key must change nothing.
        Press(KeyCode.Left);
        Assert.Equal(new Vector2(1.4f, 1), new(Position.X, Position.Y));
        Assert.Equal(30, SpeedOfFlight());

        // On the second road the constraints are gone: the same key now leads from Right1 to
        // Middle, and height and speed are back at 4 and 15.
        RunTo(99);
        RunFor(1);
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(4, Position.Y, 0.001);
        Assert.Equal(15, SpeedOfFlight());
    }

    [Fact]
    public void A_postponed_landing_delays_the_next_control_until_the_track_is_rebuilt()
    {
        // Reported by hand, with the trigger itself far ahead, so the landing is held back from
        // the start and its task stays open.
        _runner.OnCollidedToRoadTrigger(PutTrigger(RoadTrigger.TriggerType.FlyCanEndConstraint, 200));
        var landing = _runner.DeactivateFlyMode(instant: true);
        RunFor(0.5f);
        Assert.True(_runner.IsFlyMode());
        Assert.False(landing.IsCompleted);

        _runner.SwitchNormalMode();
        // Resetting the position is what lets the waiting change to running go through.
        _runner.ResetPosition();
        RunFor(0.1f);
        Assert.True(_runner.IsRunMode());
        Assert.Equal(["cut to run camera"], _run.Calls);

        _runner.ActivateFlyMode();
        // Flying again must leave no control on foot active, or the key would raise a jump.
        Listen(("jumps on foot", _events.Jump));
        Press(KeyCode.Up);
        Assert.Empty(_raised);
    }

    [Fact]
    public void The_previous_control_stays_active_when_activation_fails()
    {
        var change = _runner.ActivateControl(new VespaControl(), hardreset: true);
        // The task wraps the exception in an AggregateException, hence the inner one.
        Assert.IsType<NotImplementedException>(change.Exception!.InnerException);
        RunFor(1);
        Press(KeyCode.Left);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        // Inactive objects are included so that a hidden model is found and fails the check for
        // being active.
        Assert.True(_runner.transform.SceneObject.FindInChildren("Agent(Clone)", includeInactive: true)!.IsActive);
    }

    private float SpeedOfFlight() => _run.CurrentControl!.Speed;
}
