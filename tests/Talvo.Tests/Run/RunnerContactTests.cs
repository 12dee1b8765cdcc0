/*
 * Places pickups, triggers, obstacles and tutorial markers in front of a runner, lets him run into
 * them, and checks what follows. Run data such as the gadget or the tutorial flag is set before
 * StartRun, and lane objects are put on the road after it. The results arrive in two logs: _raised
 * takes events, including "dies", which no test here adds itself, and _run.Calls takes what the
 * runner asks of the run. Both are compared as whole lists, so an extra or misplaced entry fails a
 * test just as a missing one does.
 */
using System.Numerics;
using Talvo.Track;
using Talvo.Tutorials;
using PickupType = Talvo.Track.LaneObjectPickup.PickupObjectType;

namespace Talvo.Tests.Run;

/// <summary>Tests the runner's contacts with pickups, triggers and roads.</summary>
public class RunnerContactTests : RunnerTest
{
    /// <summary>
    /// The objects stand at 10, 13, 16, 19 and 22 with a pigeon at 30, so one run to 35 meets them
    /// in a known order. The booster raises nothing and keeps NeedDespawn false, which shows that
    /// it stays on the road.
    /// </summary>
    [Fact]
    public void The_runner_on_foot_collects_all_pickups_except_boosters()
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
        // The suitcase stands at 16 but counts as 1200 from the start. With an interval of 500
        // that is the third stretch, 1000 to 1500, and it is recorded as index 3.
        pickups[2].DistanceFromStart = 1200;
        Put<LaneObjectPigeon>(Lane.Middle, 30, "Pickupable", Vector3.One, 1).PickupType = PickupType.Pigeon;
        RunTo(35);

        Assert.Equal(["coin", "bundle", "suitcase"], _raised);
        Assert.Equal(["no more suitcases", "charge", "pigeon"], _run.Calls);
        Assert.Equal("[3]", suitcases.GetPickedUpIndexes().ToJson());
        Assert.Equal([true, true, true, true, false], pickups.Select(pickup => pickup.NeedDespawn));
    }

    [Fact]
    public void A_pickup_counts_once_however_many_touch_it()
    {
        Listen(("suitcase", _events.SuitcasePickup));
        StartRun();
        var suitcase = PutPickup(PickupType.Suitcase, 50);
        // Both contact handlers are called by hand for the same suitcase, with no frame between
        // them. The second call must find it already taken, or the event would be raised twice.
        _runner.OnCollidedToLaneObjectPickUp(suitcase, suitcase.Colliders[0]);
        _runner.OnCollidedToLaneObject(suitcase, suitcase.Colliders[0]);
        Assert.Equal(["suitcase"], _raised);
    }

    [Fact]
    public void Road_triggers_still_work_when_lane_object_collisions_are_off()
    {
        StartRun();
        // This switches off contact with the obstacle at 20 and the charger at 25: there is no
        // "dies" in _raised and no "charge" in _run.Calls. The road trigger at 30 must still act.
        _runner.CollideToLaneObjects = false;
        PutObstacle(LaneObjectObstacle.ObstacleObjectType.Avoid, Lane.Middle, 20);
        PutPickup(PickupType.BossFightWeaponCharger, 25);
        var lanes = PutTrigger(RoadTrigger.TriggerType.LaneConstraint, 30);
        // Left1 is missing from the allowed lanes, so the key press after the trigger has to leave
        // the runner in the middle.
        lanes.EnabledLanes = Lane.Middle | Lane.Right1;
        lanes.SceneObject.Add<CameraEventTrigger>().CharacterActionEvent = Cameras.CameraEventNode.ECharacterAction.TurnStart;
        _events.CameraTriggerEntered.AddListener(action => _raised.Add(action.ToString()));
        RunTo(35);
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(["TurnStart"], _raised);
        Assert.Empty(_run.Calls);
    }

    [Fact]
    public void A_road_may_begin_a_boss_fight_in_place_of_more_road()
    {
        _secondRoad.CanStartBossFight = true;
        StartRun();
        _runner.BossFightActivate += () => _raised.Add("boss");
        // Road names would land in the same list as "boss". A list with "boss" alone therefore
        // proves that the fight replaced the normal end of the road.
        _runner.OnRoadEnded += road => _raised.Add(road.Name);
        _run.CanFightBoss = true;
        RunFor(10);
        Assert.Equal(["boss"], _raised);
        Assert.Empty(_run.Calls);
    }

    [Fact]
    public void A_gadget_disabled_by_the_road_is_enabled_on_the_next_road_but_not_by_a_revive()
    {
        _data.AbilityData.Gadget = new() { HasGadget = true, Duration = 1 };
        StartRun();
        PutTrigger(RoadTrigger.TriggerType.GadgetConstraint, 20).IsDisabled = true;
        RunTo(50);
        Assert.False(_abilities.Gadget.Activate());
        // A revive on the same road must not lift the ban set by the trigger at 20. It ends only
        // when the runner reaches the next road.
        _runner.Revive();
        Assert.False(_abilities.Gadget.Activate());
        RunFor(12);
        Assert.True(_abilities.Gadget.Activate());
    }

    [Fact]
    public void A_death_at_the_start_of_a_road_leaves_the_gadget_disabled()
    {
        _data.AbilityData.Gadget = new() { HasGadget = true, Duration = 1 };
        // The test itself connects death to the abilities, so dying switches the gadget off.
        // Entering a road switches gadgets on, and the two meet here within 0.2 seconds.
        _runner.CharacterPreDie += _abilities.DisableAllAbilities;
        StartRun();
        PutObstacle(LaneObjectObstacle.ObstacleObjectType.Avoid, Lane.Middle, 100.7f);
        // Distance and path position are set together to 99.5, just before the roads meet at 100,
        // so that they agree. The obstacle at 100.7 is then hit right after the crossing, and the
        // log shows the second road beginning and then the first one again.
        _runner.PathTransform.SetPosition(_firstRoad, Lane.Middle, _runner.Distance = 99.5f);
        RunFor(0.2f);
        Assert.Equal(["dies"], _raised);
        Assert.Equal(["Second begins at 100", "First begins at 0"], _run.Calls);
        Assert.False(_abilities.Gadget.Activate());
    }

    [Fact]
    public void The_tutorial_accepts_only_the_requested_move()
    {
        _data.IsTutorial = true;
        _data.TutorialServiceIngame = _run;
        StartRun();
        Put<LaneObjectTutorial>(Lane.Middle, 10, "LaneObject", Vector3.One, 1).TutorialEvent = IngameTutorialStep.Events.SwipeUp;
        Put<LaneObjectTutorial>(Lane.Middle, 30, "LaneObject", Vector3.One, 1).TutorialEvent = IngameTutorialStep.Events.SwipeLeft;
        RunTo(12);
        Assert.Equal(["show SwipeUp"], _run.Calls);

        _run.RequestedEvent = IngameTutorialStep.Events.SwipeUp;
        // With general input off, only the move in RequestedEvent gets through: Left is ignored,
        // while Up lifts the runner to a height between 1 and 2.
        _runner.DisableGeneralInput();
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Press(KeyCode.Up);
        RunFor(0.3f);
        Assert.InRange(Position.Y, 1, 2);

        _runner.EnableGeneralInput();
        // The swipe to the left comes 1.5 before the marker that would ask for it, and that step
        // is then not shown.
        RunTo(28.5f);
        Press(KeyCode.Left);
        RunFor(0.2f);
        Assert.Equal(["show SwipeUp"], _run.Calls);
    }

    [Fact]
    public void A_swipe_that_the_tutorial_requests_counts_even_during_a_lane_change_in_the_other_direction()
    {
        _data.IsTutorial = true;
        _data.TutorialServiceIngame = _run;
        StartRun();
        // This marker is 6 wide instead of 1, so the runner still touches it while he is changing
        // to the right lane.
        Put<LaneObjectTutorial>(Lane.Middle, 30, "LaneObject", new(6, 8, 0.5f), 4).TutorialEvent = IngameTutorialStep.Events.SwipeLeft;
        RunTo(29);
        Press(KeyCode.Right);
        Run(2);
        Assert.Equal(["show SwipeLeft"], _run.Calls);

        _run.RequestedEvent = IngameTutorialStep.Events.SwipeLeft;
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
    }

    [Fact]
    public void The_camera_follows_lane_changes_and_jumps_partly_and_slopes_fully()
    {
        TestRoads.AddGround(_firstRoad, 40, 100, 3);
        StartRun();
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(new Vector2(-0.7f, 0), Target());
        Press(KeyCode.Up);
        RunFor(0.3f);
        // Both factors passed to the camera are 0.5, yet a jump is expected to move the target by
        // 0.75 of the runner's height.
        Assert.Equal(Position.Y * 0.75f, Target().Y, 0.01);
        RunTo(60);
        // On the ground added at height 3 the target rises by the full 3. Treated like a jump, it
        // would reach only 3 * 0.75 = 2.25.
        Assert.Equal(3, Target().Y, 0.01);

        Vector2 Target()
        {
            // Each reading also checks that the target keeps level with the runner along the road,
            // and only then drops that coordinate.
            _runner.GetCameraTargetTransform(0.5f, 0.5f, out var target, default);
            Assert.Equal(Position.Z, target.Position.Z, 0.001);
            return new(target.Position.X, target.Position.Y);
        }
    }
}
