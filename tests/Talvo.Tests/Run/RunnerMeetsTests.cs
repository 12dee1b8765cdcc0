/*
 * Drives a runner along two roads and checks how he reacts to the things he touches: pickups, road
 * triggers, a boss fight road and tutorial markers, and also how the camera target follows him.
 * Each test sets its data, calls StartRun, puts objects at chosen distances and then runs past
 * them. Events are gathered in _heard and requests to the run in _run.Notes. The order of entries
 * matters, because the lists are compared element by element.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Tests.Track;
using Talvo.Track;
using Talvo.Tutorials;
using PickupType = Talvo.Track.LaneObjectPickup.PickupObjectType;

namespace Talvo.Tests.Run;

/// <summary>Tests the runner's contacts with pickups, triggers and roads.</summary>
public class RunnerMeetsTests : RunnerTest
{
    /// <summary>
    /// Five pickups 3 apart from 10 on, and a pigeon at 30, are passed in one run to 35. All but
    /// the score booster are taken, and NeedDespawn tells the taken ones from the one left behind.
    /// </summary>
    [Fact]
    public void On_foot_he_picks_up_everything_but_what_belongs_to_rides()
    {
        var suitcases = _data.GameMode.ItemDrop = new() { DistanceInterval = 500 };
        Listen(("coin", _events.CoinPickup), ("bundle", _events.CoinBundlePickup), ("suitcase", _events.SuitcasePickup));
        StartRun();
        PickupType[] types =
        [
            PickupType.Coin,
            PickupType.CoinBundle,
            PickupType.Suitcase,
            PickupType.BossFightWeaponCharger,
            PickupType.ScoreBooster,
        ];
        var pickups = types.Select((type, i) => PutPickup(type, 10 + i * 3)).ToArray();
        // Only the distance counted from the start is changed, not the place on the road. 1200
        // falls between 1000 and 1500, the third interval of 500, hence the picked up index 3.
        pickups[2].DistanceFromStart = 1200;
        Put<LaneObjectPigeon>(Lane.Middle, 30, "Pickupable", Vector3.One, 1).PickupType = PickupType.Pigeon;
        RunTo(35);

        Assert.Equal(["coin", "bundle", "suitcase"], _heard);
        Assert.Equal(["no more suitcases", "charge", "pigeon"], _run.Notes);
        Assert.Equal("[3]", suitcases.GetPickedUpIndexes().ToJson());
        Assert.Equal([true, true, true, true, false], pickups.Select(pickup => pickup.NeedDespawn));
    }

    [Fact]
    public void A_pickup_counts_once_however_many_touch_it()
    {
        Listen(("suitcase", _events.SuitcasePickup));
        StartRun();
        var suitcase = PutPickup(PickupType.Suitcase, 50);
        // The same suitcase is reported through the pickup handler and then through the general
        // one. One event in _heard means that the first contact marks it as used.
        _runner.OnCollidedToLaneObjectPickUp(suitcase, suitcase.Colliders[0]);
        _runner.OnCollidedToLaneObject(suitcase, suitcase.Colliders[0]);
        Assert.Equal(["suitcase"], _heard);
    }

    [Fact]
    public void Without_contact_to_what_stands_on_the_track_he_still_minds_the_road()
    {
        StartRun();
        // From here the obstacle at 20 neither kills nor is the charger at 25 collected, so
        // _run.Notes stays empty. Triggers belong to the road and are not covered by this switch.
        _runner.CollideToLaneObjects = false;
        PutObstacle(LaneObjectObstacle.ObstacleObjectType.Avoid, Lane.Middle, 20);
        PutPickup(PickupType.BossFightWeaponCharger, 25);
        var lanes = PutTrigger(RoadTrigger.TriggerType.LaneConstraint, 30);
        lanes.EnabledLanes = Lane.Middle | Lane.Right1;
        lanes.SceneObject.Add<CameraEventTrigger>().CharacterActionEvent = Cameras.CameraEventNode.ECharacterAction.TurnStart;
        _events.CameraTriggerEntered.AddListener(action => _heard.Add(action.ToString()));
        RunTo(35);
        Press(KeyCode.Left);
        // The trigger allowed only Middle and Right1, so the press to the left has no effect.
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(["TurnStart"], _heard);
        Assert.Empty(_run.Notes);
    }

    [Fact]
    public void A_road_may_begin_a_boss_fight_in_place_of_more_road()
    {
        _secondRoad.CanStartBossFight = true;
        StartRun();
        _runner.BossFightActivate += () => _heard.Add("boss");
        // The ending of a road is recorded too, so that the test fails if the road ends normally
        // besides starting the fight.
        _runner.OnRoadEnded += road => _heard.Add(road.Name);
        _run.CanFightBoss = true;
        RunFor(10);
        Assert.Equal(["boss"], _heard);
        Assert.Empty(_run.Notes);
    }

    [Fact]
    public void A_gadget_that_the_road_forbids_is_back_with_the_next_road()
    {
        _data.AbilityData.Gadget = new() { HasGadget = true, Duration = 1 };
        StartRun();
        // The ban holds from the trigger at 20 to the end of this road: activation fails at 50 and
        // works 6 seconds later, on the next road.
        PutTrigger(RoadTrigger.TriggerType.GadgetConstraint, 20).IsDisabled = true;
        RunTo(50);
        Assert.False(_abilities.Gadget.Activate());
        RunFor(6);
        Assert.True(_abilities.Gadget.Activate());
    }

    [Fact]
    public void The_first_run_asks_for_a_move_and_lets_only_that_one_through()
    {
        _data.IsTutorial = true;
        _data.TutorialServiceIngame = _run;
        // The tutorial flag and service have to be in the data before the run starts. Passing the
        // marker at 10 then asks _run to show SwipeUp.
        StartRun();
        Put<LaneObjectTutorial>(Lane.Middle, 10, "LaneObject", Vector3.One, 1).TutorialEvent = IngameTutorialStep.Events.SwipeUp;
        Put<LaneObjectTutorial>(Lane.Middle, 30, "LaneObject", Vector3.One, 1).TutorialEvent = IngameTutorialStep.Events.SwipeLeft;
        RunTo(12);
        Assert.Equal(["show SwipeUp"], _run.Notes);

        _run.AskedFor = IngameTutorialStep.Events.SwipeUp;
        // While general input is off, a key works only if its move equals AskedFor. Left therefore
        // changes no lane, but Up starts a jump.
        _runner.DisableGeneralInput();
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Press(KeyCode.Up);
        RunFor(0.3f);
        Assert.InRange(Place.Y, 1, 2);

        _runner.EnableGeneralInput();
        RunTo(28.5f);
        // He swipes left at 28.5, before the marker at 30 can ask for it. The notes do not grow,
        // so no second step is shown.
        Press(KeyCode.Left);
        RunFor(0.2f);
        Assert.Equal(["show SwipeUp"], _run.Notes);
    }

    [Fact]
    public void The_camera_follows_him_half_way_to_the_side_and_up_and_wholly_up_slopes()
    {
        // The raised ground is added before the run starts. The first jump happens before he
        // reaches it, so its height comes from the jump alone.
        TestRoads.AddGround(_firstRoad, 40, 100, 3);
        StartRun();
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(new Vector2(-0.7f, 0), Target());
        Press(KeyCode.Up);
        RunFor(0.3f);
        // The expected share of a jump is three quarters of his height, although 0.5 is passed for
        // both factors.
        Assert.Equal(Place.Y * 0.75f, Target().Y, 0.01);
        RunTo(60);
        // Height gained from the ground counts in full: 3 at a distance of 60, not the 2.25 that
        // the share for jumps would give.
        Assert.Equal(3, Target().Y, 0.01);

        // Returns the sideways and upward parts of the target. The forward part must equal the
        // runner's own and is checked here on each call.
        Vector2 Target()
        {
            _runner.GetCameraTargetTransform(0.5f, 0.5f, out var target, default);
            Assert.Equal(Place.Z, target.Position.Z, 0.001);
            return new(target.Position.X, target.Position.Y);
        }
    }
}
