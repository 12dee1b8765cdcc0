/*
 * Tests which lane objects stand on the track, where and for how long, while a runner moves along
 * it. Each test registers the objects it needs, gives StartTrack a scheme made of Line texts, and
 * moves the runner with RunTo or Advance. Find and OnTrack then read the spawned objects from the
 * scene, by default those of the first 200 metres. The scheme is used again on the next road, so
 * an object at 60 also appears at 260.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Effects;
using Talvo.Events;
using Talvo.Powerups;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class LaneObjectGeneratorTests : StageTest
{
    private readonly TestTrack _track;
    private readonly Road _road;

    public LaneObjectGeneratorTests()
    {
        _track = new();
        _road = _track.AddRoad("Road", 200);
        _track.AddLaneObject<LaneObjectObstacle>("A");
        _track.AddLaneObject<LaneObjectPickup>("B");
    }

    [Fact]
    public void The_start_of_a_run_is_clear()
    {
        // The awake distance is taken off the position: the sleeper at 50 counts as 20 and is left
        // out, the one at 60 counts as 30 and stays. A child goes with its parent, as at 21, and
        // is also left out by itself if it is too near, as at 10.
        _track.AddLaneObject<LaneObjectBase>("Sleeper").SceneObject.Add<FxEventManager>().DistanceAwake = 30;
        StartTrack(
            Line(1, "A", 20),
            Line(2, "B", 21, parent: 1),
            Line(3, "A", 30),
            Line(4, "B", 10, parent: 3),
            Line(5, "Sleeper", 50),
            Line(6, "Sleeper", 60)
        );
        Assert.Equal("A30 Sleeper60", OnTrack());
    }

    [Fact]
    public void Children_spawn_with_their_parent_when_the_runner_is_near()
    {
        // Objects spawn when they are 100 metres ahead. At 29 the parent is still 101 away; at 31
        // it is 99 away and brings its child and grandchild, which are much farther.
        StartTrack(Line(1, "A", 130), Line(2, "B", 170, parent: 1), Line(3, "B", 175, parent: 2));
        _track.RunTo(29);
        Assert.Equal("", OnTrack());
        _track.RunTo(31);
        Assert.Equal("A130 B170 B175", OnTrack());
    }

    /// <summary>
    /// The values are relative to the runner. Straight behind, an object stays at 35 metres and
    /// goes at 45. At 45 metres to the side it goes when it is level with the runner, and stays
    /// when it is slightly ahead.
    /// </summary>
    [Theory]
    [InlineData(0, -35, true)]
    [InlineData(0, -45, false)]
    [InlineData(45, 0.4f, false)]
    [InlineData(45, 0.6f, true)]
    public void Distant_objects_that_are_not_ahead_are_despawned(float x, float z, bool stays)
    {
        StartTrack(Line(1, "A", 60));
        var obstacle = Find().Single();
        _track.RunTo(50);
        obstacle.Transform.Position = new(x, 0, 50 + z);
        // A frame without movement, so that only the new position of the obstacle decides.
        _track.Advance(0);
        Assert.Equal(stays, obstacle.IsAlive);
    }

    [Fact]
    public void On_a_mirrored_road_lane_objects_change_sides()
    {
        _road.MirrorLanes = true;
        _track.AddLaneObject<LaneObjectBase>("Sign").MirrorScale = true;
        _track.AddLaneObject<LaneObjectBase>("Wall").DoNotMirror = true;
        // Without a flag only the side changes, with MirrorScale the x scale turns negative as
        // well, and with DoNotMirror both stay as they were.
        StartTrack(Line(1, "A", 50, x: 1.4f), Line(2, "Sign", 60, x: 1.4f), Line(3, "Wall", 70, x: 1.4f));
        Assert.Equal(
            [(-1.4f, 1), (-1.4f, -1), (1.4f, 1)],
            Find().Select(laneObject => (laneObject.Transform.Position.X, laneObject.Transform.LocalScale.X))
        );
    }

    [Fact]
    public void Filters_replace_names_and_leave_out_whole_families()
    {
        // Replaces A by B below 100 metres, so the A at 50 becomes a B and the one at 150 stays.
        var filter = new DistanceLoFilter("B", "A", 100, DistanceFilterType.LessThen);
        _track.LaneObjects.AddLaneObjectFilter(filter);
        // Leaves out the time extension at 60 and with it the child at 65.
        _track.LaneObjects.AddLaneObjectFilter(new TimeExtensionLOFilter());
        // The same filter cannot be added twice.
        Assert.Throws<ArgumentException>(() => _track.LaneObjects.AddLaneObjectFilter(filter));
        StartTrack(
            Line(1, "A", 50),
            Line(2, "LO_Mission_Time_Extension", 60),
            Line(3, "B", 65, parent: 2),
            Line(4, "A", 150),
            Line(5, "Nobody", 70)
        );
        _track.RunTo(60);
        Assert.Equal("B50 A150", OnTrack());
        // The missing settings may be logged more than once, so equal errors are counted as one.
        Assert.Contains("Settings not found for Nobody. Scheme: Scheme", Assert.Single(TakeErrors().Distinct()));
    }

    [Fact]
    public void Objects_behind_a_fork_are_hidden_until_the_runner_is_on_their_branch()
    {
        ConnectBranches();
        StartTrack(Line(1, "A", 60, x: 15), Line(2, "A", 70));
        Assert.Equal([false, false], Find().Select(IsHidden));

        // Brings the objects at 260 and 270 behind the fork into reach. Find sorts by distance, so
        // the first is the one at x = 15, off the middle branch.
        _track.RunTo(195);
        var obstacles = Find(from: 200);
        Assert.Equal([true, false], obstacles.Select(IsHidden));

        // Moves the runner to the side, nearer to the hidden object, which must then appear while
        // the other stays visible.
        _track.transform.Position += 10 * Vector3.UnitX;
        _track.LaneObjects.OnUpdate(0);
        Assert.Equal([false, false], obstacles.Select(IsHidden));

        static bool IsHidden(LaneObjectBase laneObject) => laneObject.SceneObject.IsCulled;
    }

    [Fact]
    public void A_drone_is_survived_once_as_soon_as_it_is_passed_in_one_piece()
    {
        var survived = 0;
        EventLocator.Find<CharacterEvents>().SurviveDrones.AddListener(() => survived++);
        _track.AddLaneObject<LaneObjectObstacle>("Drone").IsDrone = true;
        StartTrack(Line(1, "Drone", 50), Line(2, "Drone", 51, x: 1.4f), Line(3, "A", 52));
        _track.RunTo(30);
        var drones = Find().OfType<LaneObjectObstacle>().ToArray();
        // A broken drone does not count as survived, which leaves the one at 51.
        drones[0].BreakSilently();
        _track.RunTo(52);
        // At 52 the runner is only one metre past the drone, which is not enough yet; at 54 it
        // counts.
        Assert.Equal(0, survived);
        _track.RunTo(54);
        Assert.Equal(1, survived);

        // Going back, breaking the drone and passing it again must not count it a second time.
        _track.Advance(-30);
        drones[1].End(LaneObjectObstacle.Ending.Broken);
        _track.RunTo(150);
        Assert.Equal(1, survived);
    }

    [Fact]
    public void A_drone_on_the_branch_that_the_runner_did_not_take_is_not_survived()
    {
        var survived = 0;
        EventLocator.Find<CharacterEvents>().SurviveDrones.AddListener(() => survived++);
        _track.AddLaneObject<LaneObjectObstacle>("Drone").IsDrone = true;
        ConnectBranches();
        StartTrack(Line(1, "Drone", 30, x: 15), Line(2, "Drone", 30));

        _track.RunTo(290);

        // Both drones at 30 count on the first road, which has no branches. Behind the fork only
        // the one at 230 in the middle does.
        Assert.Equal(2 + 1, survived);
    }

    [Fact]
    public void A_marked_object_is_back_in_its_pool_with_the_next_frame()
    {
        StartTrack(Line(1, "B", 50), Line(2, "B", 60));
        var pickup = Find()[0];
        // Marking only plans the removal; the next frame carries it out.
        pickup.MarkForDespawn();
        _track.Advance(0);
        Assert.Equal((false, "B60"), (pickup.IsAlive, OnTrack()));
    }

    [Fact]
    public void Coins_are_at_the_height_of_a_flying_runner_and_on_the_ground_for_all_others()
    {
        StartTrack(Line(1, "A", 50), Line(2, "B", 60));
        // Being high up is not enough: the coin stays on the ground until IsFlying is set.
        _track.transform.Position += 4 * Vector3.UnitY;
        Assert.Equal([0, 0], HeightsAfter(seconds: 1));

        _track.IsFlying = true;
        // The coin rises gradually. After 0.1 seconds it is still below 1, and after another
        // second it is at 4.3, just above the runner's height of 4. The obstacle stays at 0.
        Assert.InRange(HeightsAfter(seconds: 0.1f)[1], 0.1f, 1);
        Assert.Equal([0, 4.3f], HeightsAfter(seconds: 1));

        _track.IsFlying = false;
        Assert.Equal([0, 0], HeightsAfter(seconds: 1));

        float[] HeightsAfter(float seconds)
        {
            _track.LaneObjects.OnUpdate(seconds);
            return [.. Find().Select(laneObject => laneObject.Transform.Position.Y)];
        }
    }

    [Fact]
    public void All_places_of_a_lucky_segment_get_a_suitcase_until_the_runner_has_one()
    {
        _track.AddLaneObject<LaneObjectPickup>("LO_Suitcase");
        // Powerups are drawn at random, so a fixed seed keeps the result the same in each run.
        SharedRandom.Seed(1);
        _track.Data.GameMode.ItemDrop = new() { DistanceInterval = 200 };
        var powerups = new PowerupManager { _gameData = _track.Data, _loGenerator = _track.LaneObjects };
        powerups.Init();
        // The place at 2 lies in the clear start of the run and stays empty on this road. The
        // other two come into reach when the runner is at 100.
        StartTrack(Line(1, "LO_PowerupGeneral", 185), Line(2, "LO_PowerupGeneral", 187), Line(3, "LO_PowerupGeneral", 2));
        _track.RunTo(100);
        Assert.Equal("LO_Suitcase185 LO_Suitcase187", OnTrack());

        powerups.DeSpawnPowerups();
        Assert.Equal("", OnTrack());

        // With this switch no powerup is chosen, not even far along the track.
        powerups.DoNotSpawn = true;
        Assert.Null(powerups.GetNextPowerup(LaneObjectSpawner.Parse(Line(1, "LO_PowerupGeneral", 0)), "next", 500));
    }

    /// <summary>Turns the road into a fork whose only branch continues the middle lane.</summary>
    private void ConnectBranches()
    {
        var lanes = _road._roadLogic!;
        (lanes.UseLaneConnection, lanes.LaneConnections) = (true, [new() { From = Lane.Middle, To = Lane.Middle }]);
    }

    private void StartTrack(params string[] lines)
    {
        _track.AddScheme("Scheme", string.Join('\n', lines));
        // The first objects spawn during the start, so objects, filters and branches have to be
        // set up before it.
        _track.Start();
    }

    /// <summary>
    /// Parent 0 means none. Line(2, "B", 21, parent: 1) gives "2|1|0|B|0;0;21;0;0;0;1".
    /// </summary>
    private static string Line(int id, string name, float z, int parent = 0, float x = 0) => $"{id}|{parent}|0|{name}|{x};0;{z};0;0;0;1";

    /// <summary>Returns the lane objects on the road that starts at the given distance.</summary>
    private static List<LaneObjectBase> Find(float from = 0)
    {
        // The search promises no order, so the result is sorted by distance, and the tests can
        // rely on positions in the list.
        var found = new List<LaneObjectBase>();
        Objects.FindAll(found);
        return
        [
            .. found
                .Where(laneObject => laneObject.Transform.Position.Z >= from && laneObject.Transform.Position.Z < from + 200)
                .OrderBy(laneObject => laneObject.Transform.Position.Z),
        ];
    }

    /// <summary>
    /// Joins name and distance without the suffix of instantiated objects, as in "A30 Sleeper60".
    /// </summary>
    private static string OnTrack() =>
        string.Join(' ', Find().Select(laneObject => laneObject.Name.Replace("(Clone)", "") + laneObject.Transform.Position.Z));
}
