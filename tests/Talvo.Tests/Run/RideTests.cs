/*
 * Tests the part of a run in which the runner drives a car. The constructor binds the balance
 * values, builds a car template, starts a run on foot and then switches to vehicle mode, so each
 * test begins in the car. The balance is bound in the global ServiceLocator, which is why Dispose
 * must flush it. Points lost appear in `_raised`, and calls to the run's services in `_run.Calls`.
 */
using System.Numerics;
using Korvat.Core;
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Effects;
using Talvo.Track;
using Talvo.Tutorials;
using PickupType = Talvo.Track.LaneObjectPickup.PickupObjectType;

namespace Talvo.Tests.Run;

public class RideTests : RunnerTest
{
    public RideTests()
    {
        // The value 25 returns below as the cost of a crash, and 4 as the time added to a ride.
        ServiceLocator.Bind(
            BalanceDocuments.Load(
                """{"General": {"kind": 27, "prototypes": [{"id": 27.9.1.22, "value": 25}, {"id": 27.2.1.39, "value": 4}]}}"""
            )
        );
        var car = SceneObject.Template("Car");
        EffectRecorder.AddTo(car);
        var body = new SceneObject("Body", car.Transform) { Layer = Layers.Number("Character") };
        body.Add<BoxCollider>().Size = new(1.6f, 2, 3);
        body.Add<ColliderTrigger>();
        // Must be set before SwitchVehicleMode, which needs the car and its data.
        _data.VehicleGameModeData = new()
        {
            Duration = 20,
            VehicleAsset = car,
            ClassData = new()
            {
                Class = VehicleClassType.Car,
                Speed = 20,
                SwipeSpeed = 18,
            },
        };
        _events.WrongAction.AddListener(points => _raised.Add($"costs {points}"));
        StartRun();
        _runner.SwitchVehicleMode();
        _runner.ResetPosition();
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void Control_passes_to_the_car_and_back_to_the_runner()
    {
        var distances = (OnFoot: 0f, Riding: 0f);
        _events.DistanceTaken.AddListener(distance => distances.OnFoot += distance);
        _events.VehicleDistanceTaken.AddListener(distance => distances.Riding += distance);
        Assert.True(_runner.IsVehicleMode());
        Assert.IsType<CarControl>(_run.CurrentControl);
        RunFor(1);
        // One second at the car's speed of 20 is added to a start near 3.
        Assert.Equal(23, Distance, 0.1);

        _runner.SwitchNormalMode();
        RunFor(1);
        Assert.True(_runner.IsRunMode());
        Assert.Equal(10, distances.OnFoot, 0.1);
        Assert.Equal(20, distances.Riding, 0.1);
        Press(KeyCode.Up);
        RunFor(0.2f);
        Assert.InRange(Position.Y, 1, 2);
    }

    [Fact]
    public void A_swipe_counts_once_the_car_has_reached_its_lane()
    {
        Press(KeyCode.Left);
        // This swipe comes while the car is still changing lanes and is dropped. Had it been kept,
        // the later Right would lead on to Right1 and not to the middle.
        Press(KeyCode.Right);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        RunFor(0.25f);
        Press(KeyCode.Right);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
    }

    [Fact]
    public void Ramming_a_moving_obstacle_costs_points()
    {
        // The car also drives through this standing obstacle, which costs nothing; the 25 points
        // are for the moving one at 30.
        PutObstacle(LaneObjectObstacle.ObstacleObjectType.Avoid, Lane.Middle, 15);
        var truck = Put<LaneObjectMoving>(Lane.Middle, 30, "LaneObject", Vector3.One, 1);
        RunTo(35);
        Assert.Equal(["costs 25"], _raised);
        Assert.Equal(LaneObjectMoving.MoveState.Stopped, truck.MoveSt);
        Assert.Equal(1, EffectRecorder.Played.Count(effect => effect == FxEventType.INGAME_CH_ObstacleHit));
    }

    [Fact]
    public void In_the_first_run_a_crash_is_explained_and_costs_nothing()
    {
        // In the tutorial the same crash asks the tutorial service to show a step and raises no
        // loss of points.
        _data.IsTutorial = true;
        _data.TutorialServiceIngame = _run;
        Put<LaneObjectMoving>(Lane.Middle, 30, "LaneObject", Vector3.One, 1);
        RunTo(35);
        Assert.Empty(_raised);
        Assert.Equal([$"show {IngameTutorialStep.Events.VehicleHit}"], _run.Calls);
    }

    [Fact]
    public void A_ride_collects_boosters_and_time()
    {
        PutPickup(PickupType.ScoreBooster, 15);
        PutPickup(PickupType.DistanceBooster, 20);
        PutPickup(PickupType.TimeExtension, 25);
        RunTo(30);
        Assert.Equal(["ScoreBooster", "DistanceBooster"], _run.Calls);
        // The ride's 20 plus the 4 from the time extension.
        Assert.Equal(24, _abilities.Vehicle.Duration);
        // Awake effects are left out because they do not come from a pickup.
        Assert.Equal(
            [FxEventType.INGAME_CH_ScoreBooster, FxEventType.INGAME_CH_DistanceBooster, FxEventType.INGAME_CH_TimeExtension],
            EffectRecorder.Played.Where(effect => effect != FxEventType.INGAME_CH_Awake)
        );
    }
}
