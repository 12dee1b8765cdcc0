/*
 * Puts a runner on a chosen kind of road and checks flights, falls, revives, forks, obstacles and
 * pickups at measured distances. StartOn builds a level from a start road, the road under test and
 * a repeating rest, and keeps the run in _run, which the properties read. RunTo then advances the
 * run until the runner is far enough along the wanted road, and the test presses a key or
 * activates the gadget there. The positions in the tests are distances on the current road, so
 * they depend on the road data.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>Runs on the shared road families, with their triggers and object schemes.</summary>
public sealed class RoadTests : GameTest
{
    /// <summary>
    /// StartOn assigns this, so a test must call it before it uses Runner, Lane or RunTo. Dispose
    /// ends the same run.
    /// </summary>
    private GameLogicBase _run = null!;

    public RoadTests() => WaitUntilIdle();

    private CharacterManager Runner => _run._character;
    /// <summary>
    /// Measured on the current road, unlike Runner.Distance, which keeps growing from road to road.
    /// </summary>
    private float DistanceOnRoad => Runner.PathTransform.GetDistanceOnRoad();
    private Lane Lane => Runner.PathTransform.Lane;

    public override void Dispose()
    {
        EndFreeRun(_run);
        base.Dispose();
    }

    [Theory]
    [InlineData(RoadType.Alley)]
    [InlineData(RoadType.Subway)]
    public void A_flyer_stays_low_from_one_covered_road_to_the_next(RoadType type)
    {
        StartOn(type);
        _run._abilityManager.Gadget.Activate();
        RunTo(type, 20);

        // The loop samples the height once per frame over 100 m, far enough to cross from one road
        // to the next.
        var highest = 0f;
        for (var end = Runner.Distance + 100; Runner.Distance < end; Run())
            highest = MathF.Max(highest, Runner.transform.LocalPosition.Y);

        // The lower limit proves that the runner is in the air at all. The upper limit catches a
        // climb between two covered roads.
        Assert.InRange(highest, 2, 2.5f);
    }

    [Fact]
    public void A_flyer_is_led_through_the_middle_of_a_tunnel_portal()
    {
        StartOn(RoadType.SubwayEntrace);
        _run._abilityManager.Gadget.Activate();
        RunTo(RoadType.SubwayEntrace, 5);
        Press(KeyCode.Left);
        Assert.Equal(Lane.Left1, Lane);

        // One press at 28 must end in the middle, and only the next one, at 40, may reach Right1.
        RunTo(RoadType.SubwayEntrace, 28);
        Press(KeyCode.Right);
        Assert.Equal(Lane.Middle, Lane);

        RunTo(RoadType.SubwayEntrace, 40);
        Press(KeyCode.Right);
        Assert.Equal(Lane.Right1, Lane);
    }

    [Fact]
    public void A_tailwind_speeds_up_a_flyer_on_the_open_road()
    {
        StartOn(RoadType.Fly);
        _run._abilityManager.Gadget.Activate();
        RunTo(RoadType.Fly, 30);
        // Speed is read as a number while the wind blows, because ActiveControl reports a
        // different speed further on. With 10 at the later point, the first reading must be above
        // 11.
        var withWind = Runner.ActiveControl!.Speed;

        RunTo(RoadType.Fly, 66);

        Assert.True(withWind > Runner.ActiveControl.Speed * 1.1f);
    }

    [Fact]
    public void A_runner_falls_into_a_hole_behind_its_edge_and_leaps_over_it_after_the_revive()
    {
        const float edge = 22;
        StartOn(RoadType.Gap1);
        // The revive needs no offer to be accepted, so the test only has to wait until the runner
        // is alive again.
        _run.FreeRevive = true;
        WaitFor(Runner.IsCharacterDead);
        Assert.InRange(DistanceOnRoad, edge, edge + 1);

        WaitFor(() => !Runner.IsCharacterDead());
        Run(2);
        // The revive puts the runner back on the start road, so the same hole lies ahead a second
        // time.
        Assert.Equal(RoadType.First, Runner.GetCurrentRoad()!.Type);
        RunTo(RoadType.Gap1, edge + 2);

        Assert.False(Runner.IsCharacterDead());
        // No key was pressed, so a height above 0.5 at 2 m behind the edge comes from the leap
        // that follows the revive.
        Assert.InRange(Runner.transform.LocalPosition.Y, 0.5f, 2);
    }

    [Fact]
    public void A_revive_on_a_fork_keeps_the_middle_lane_closed()
    {
        StartOn(RoadType.Split2WaysLong);
        Press(KeyCode.Right);
        RunTo(RoadType.Split2WaysLong, 62);

        // Revive is called on a living runner. It moves the runner back from 62 to between 30 and
        // 35, which is still beside the divider.
        Runner.Revive();
        Run(2);
        Press(KeyCode.Left);

        Assert.InRange(DistanceOnRoad, 30, 35);
        // The press to the left must have no effect here, or the runner would be in the middle
        // lane.
        Assert.Equal(Lane.Right1, Lane);
    }

    /// <summary>
    /// A take-off at 18.5 is early enough and ends in Left1 without a steering key. From 21 on the
    /// jump key must not start a flight, and the runner stays in the middle.
    /// </summary>
    [Theory]
    [InlineData(18.5f, true)]
    [InlineData(21, false)]
    [InlineData(30, false)]
    public void No_flight_leads_into_the_divider_of_a_fork(float takeOff, bool flies)
    {
        StartOn(RoadType.Split2WaysLong);
        RunTo(RoadType.Split2WaysLong, takeOff);

        Press(KeyCode.Space);
        RunTo(RoadType.Split2WaysLong, 33);

        // Comparing both values as one tuple shows the flight state and the lane together when the
        // test fails.
        Assert.Equal((flies, flies ? Lane.Left1 : Lane.Middle), (Runner.IsFlyMode(), Lane));
    }

    [Theory]
    [InlineData(RoadType.Wavy)]
    [InlineData(RoadType.Wavy1)]
    public void Obstacles_in_a_bend_face_along_their_lane(RoadType type)
    {
        StartOn(type);
        RunTo(type, 1);
        var lanes = Runner.GetCurrentRoad()!.RoadLogicInstance;
        List<LaneObjectObstacle> obstacles = [];
        Objects.FindAll(obstacles);
        // Keeps obstacles from the runner to 65 m ahead along Z, because the lanes used below
        // belong to the current road only.
        obstacles.RemoveAll(obstacle => obstacle.Transform.Position.Z - Runner.transform.Position.Z is < 0 or > 65);

        // Assert.All passes on an empty list, so the test would prove nothing without this check.
        Assert.NotEmpty(obstacles);
        Assert.All(
            obstacles,
            obstacle =>
            {
                // The obstacle's position is turned into a lane and a distance, and these back
                // into the pose of the lane at that point. The dot product of the two forward
                // directions is 1 when they agree, and 0.999 allows an angle of about 2.5 degrees.
                lanes.GetClosestPositionOnRoad(obstacle.Transform.Position, out var lane, out var distance);
                var pose = SimpleTransform.Identity;
                lanes.GetWorldPositionOnRoad(lane, distance, ref pose);
                Assert.InRange(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, pose.Rotation), obstacle.Transform.Forward), 0.999f, 1.001f);
            }
        );
    }

    [Fact]
    public void No_flight_starts_in_front_of_the_waiting_vehicle()
    {
        StartOn(RoadType.VehicleTurn, GameEnvironmentType.Washington);

        RunTo(RoadType.VehicleTurn, 30);
        Assert.False(_run._abilityManager.Gadget.Activate());
        RunTo(RoadType.VehicleTurn, 56);
        // The same gadget works further along the same road, so the refusal at 30 was due to the
        // place and not to the gadget.
        Assert.True(_run._abilityManager.Gadget.Activate());
    }

    [Fact]
    public void An_extension_scheme_adds_a_stopwatch_to_a_road()
    {
        const RoadType straight = RoadType.StraightNormal3Lanes;
        // Takes the text of a scheme made for another road type, so a stopwatch on the straight
        // road can be traced to the extension.
        var stopwatch = AssetDataBase
            .All<SetData>(DataBaseType.Schemes)
            .SelectMany(set => set.Schemes)
            .First(scheme => scheme is { RoadType: RoadType.Crazy1, EnvironmentType: GameEnvironmentType.Venice });
        StartOn(new TalvoSegmentSetupManual(100, [new() { IsOneOfRoadTypes = [straight] }], true, 100, [stopwatch.SchemeText], []));

        List<LaneObjectPickup> pickups = [];
        Objects.FindAll(pickups);

        Assert.Contains(pickups, pickup => pickup.PickupType == LaneObjectPickup.PickupObjectType.TimeExtension);
    }

    /// <summary>Starts an agent who can fly and passes through lane objects, on a start road followed by roads of one type.</summary>
    private void StartOn(RoadType type, GameEnvironmentType environment = GameEnvironmentType.Venice) =>
        StartOn(TestTrack.Only(type), TestTrack.Only(type == RoadType.Split2WaysLong ? RoadType.Alley : type), environment);

    /// <summary>
    /// Without a rest, the second segment also fills the loop. The overload above passes alleys as
    /// the rest for a fork, so the fork comes up only once.
    /// </summary>
    private void StartOn(SegmentSetup second, SegmentSetup? rest = null, GameEnvironmentType environment = GameEnvironmentType.Venice)
    {
        FreeRuns.SelectEquippedAgent(CharacterSkinType.Rennik2);
        _run = StartFreeRun(
            seed: 1,
            data =>
            {
                data.GiveGadget();
                data.GiveCar();
                // The level is replaced while the run is being prepared, so the roads come from
                // these segments and not from the level data.
                data.LevelData.LevelSetup = new StandardLevelSetup
                {
                    MainPart = new StandardLevelPartSetup
                    {
                        StartSegments = [TestTrack.Only(RoadType.First), second],
                        LoopSegments = [rest ?? second],
                    },
                };
            },
            FreeRuns.Endless(environment)
        );
        // Obstacles can no longer stop the runner on the way to a position. A hole still kills,
        // which the test with the gap relies on.
        Runner.CollideToLaneObjects = false;
    }

    /// <summary>
    /// The type must be checked too, since the start road could otherwise satisfy the distance. If
    /// the runner is already past the distance on such a road, the condition holds at once.
    /// </summary>
    private void RunTo(RoadType type, float distance) => WaitFor(() => Runner.GetCurrentRoad()!.Type == type && DistanceOnRoad >= distance);
}
