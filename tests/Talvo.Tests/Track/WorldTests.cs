/*
 * Runs a whole track and checks which roads lie on it and what run distance the coins report. The
 * constructor prepares a street with coins; a test may add road types, schemes and level parts,
 * and has to do so before Start, which lays the first roads. RunTo then moves the runner, and the
 * world adds roads ahead and removes those behind. The helpers at the end turn the living roads
 * into one string, ordered along Z, for comparison.
 */
using System.Numerics;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class WorldTests : StageTest
{
    private const RoadType Street = RoadType.StraightNormal3Lanes;
    private const RoadType Tunnel = RoadType.Subway;
    /// <summary>
    /// The name Coin in both entries has to match the lane object registered in the constructor.
    /// </summary>
    private const string Coins = "1|0|0|Coin|0;0;10;0;0;0;1\n2|0|0|Coin|0;0;60;0;0;0;1";

    private readonly TestTrack _track;

    public WorldTests()
    {
        _track = new();
        _track.AddLaneObject<LaneObjectPickup>("Coin");
        _track.AddRoad("Street");
        _track.AddScheme("Street coins", Coins);
    }

    [Fact]
    public void The_track_keeps_one_road_behind_the_runner_and_two_ahead()
    {
        _track.Start();
        Assert.Equal("0 70 140 210", RoadsOnTrack());
        // Roads are 70 long, so 75 is on the second one. Four roads were laid at the start, which
        // already leaves one behind and two ahead, and nothing changes until the third road is
        // entered at 140.
        _track.RunTo(75);
        Assert.Equal("0 70 140 210", RoadsOnTrack());
        _track.RunTo(145);
        Assert.Equal("70 140 210 280", RoadsOnTrack());
        _track.RunTo(500);
        Assert.Equal("420 490 560 630", RoadsOnTrack());
    }

    [Fact]
    public void Lane_objects_know_their_run_distance()
    {
        _track.Start();
        for (var distance = 50; distance < 600; distance += 50)
        {
            _track.RunTo(distance);
            var coins = new List<LaneObjectPickup>();
            Objects.FindAll(coins);
            Assert.NotEmpty(coins);
            // The track starts at the origin and runs straight along Z, so the position of a coin
            // equals its run distance. This must also hold for roads added later in the run.
            Assert.All(coins, coin => Assert.Equal(coin.Transform.Position.Z, coin.DistanceFromStart, 0.01));
        }
    }

    [Fact]
    public void Untaken_branches_are_removed_after_a_junction()
    {
        var logic = _track.AddRoad("Junction", type: RoadType.Split3Ways)._roadLogic!;
        logic.UseLaneConnection = true;
        // Two connections give two branches, whatever the road type suggests.
        logic.LaneConnections = [new() { From = Lane.Left1, To = Lane.Middle }, new() { From = Lane.Middle, To = Lane.Middle }];
        _track.AddScheme("Junction coins", Coins, RoadType.Split3Ways);
        _track.Level.MainPart = new StandardLevelPartSetup
        {
            StartSegments = [TestTrack.Only(RoadType.Split3Ways)],
            LoopSegments = [TestTrack.Only(Street)],
        };
        _track.Start();
        // One junction at 0, then both branches with three roads each. They lie at the same Z, so
        // every later value appears twice until the runner enters a branch at 70 and the other is
        // removed.
        Assert.Equal("0 70 70 140 140 210 210", RoadsOnTrack());
        _track.RunTo(75);
        Assert.Equal("0 70 140 210", RoadsOnTrack());
        _track.RunTo(145);
        Assert.Equal("70 140 210 280", RoadsOnTrack());
    }

    [Fact]
    public void A_road_can_lead_into_another_kind_of_track()
    {
        AddTunnel();
        _track.AddRoadType(
            new()
            {
                roadType = RoadType.SubwayEntrace,
                IsSubEnvironmentTrigger = true,
                TriggeredSubEnvironment = SubEnvironment.Subway,
            }
        );
        _track.AddRoad("Entrance", type: RoadType.SubwayEntrace);
        _track.AddScheme("Entrance coins", Coins, RoadType.SubwayEntrace);
        _track.Level.MainPart = new StandardLevelPartSetup
        {
            LoopSegments = [TestTrack.Only(RoadType.SubwayEntrace), TestTrack.Only(Street)],
        };
        _track.Start();
        // The entrance inserts the subway part, which consists of one tunnel. After it the main
        // loop resumes where it was interrupted, with Street, and then begins again with Entrance.
        Assert.Equal("Entrance Tunnel Street Entrance", NamesOnTrack());
    }

    [Fact]
    public void A_ride_begins_at_the_origin_and_the_run_goes_on_where_it_was()
    {
        AddTunnel();
        _track.AddRoad("Square", type: RoadType.Monument);
        _track.AddScheme("Square coins", Coins, RoadType.Monument);
        _track.Level.MainPart = new StandardLevelPartSetup { LoopSegments = [TestTrack.Only(Street), TestTrack.Only(RoadType.Monument)] };
        _track.Start();
        _track.RunTo(80);

        var first = _track.World.SpawnStart(Vector3.Zero, Quaternion.Identity, new TalvoWorldPartType(SubEnvironment.Subway), 50);
        // The new first road is not the current one yet: there is no current road until the runner
        // gets onto one.
        Assert.Equal((first, null), (_track.World.GetFirstRoad(), _track.World.GetCurrentRoad()));
        // The tunnel opens the ride; then the main loop goes on with Street, the successor of
        // Square, rather than starting afresh.
        Assert.Equal("Tunnel Street Square Street", NamesOnTrack());

        var coins = new List<LaneObjectPickup>();
        Objects.FindAll(coins);
        Assert.NotEmpty(coins);
        // Positions begin at 0 again while the run distance continues from 80, so a coin at Z 10
        // reports 90.
        Assert.All(coins, coin => Assert.Equal(80 + coin.Transform.Position.Z, coin.DistanceFromStart, 0.01));
    }

    [Fact]
    public void A_level_without_a_matching_road_logs_an_error_and_uses_any_road()
    {
        // No Dock road was added, so the setup finds nothing and the street from the constructor
        // fills all four places.
        _track.Level.MainPart = new StandardLevelPartSetup { LoopSegments = [TestTrack.Only(RoadType.Dock)] };
        _track.Start();
        Assert.Equal("0 70 140 210", RoadsOnTrack());
        Assert.All(TakeErrors(), error => Assert.Contains("gives no road", error));
    }

    /// <summary>
    /// Call this before Start. It replaces LevelKinds as a whole, so kinds set earlier are lost.
    /// </summary>
    private void AddTunnel()
    {
        _track.AddRoad("Tunnel", type: Tunnel);
        _track.AddScheme("Tunnel coins", Coins, Tunnel);
        var tunnel = new StandardLevelPartSetup { StartSegments = [TestTrack.Only(Tunnel)] };
        _track.Level.LevelKinds = new Dictionary<WorldPartType, LevelPartKindSetup>
        {
            [new TalvoWorldPartType(SubEnvironment.Subway)] = new Kind([tunnel]),
        };
    }

    /// <summary>
    /// Shows each road by its Z, which makes parallel branches appear as repeated numbers.
    /// </summary>
    private static string RoadsOnTrack() => string.Join(' ', Find().Select(road => road.Transform.Position.Z));

    /// <summary>
    /// Spawned roads carry "(Clone)" after the name of their template; it is cut off to compare
    /// with the names given to AddRoad.
    /// </summary>
    private static string NamesOnTrack() => string.Join(' ', Find().Select(road => road.Name.Replace("(Clone)", "")));

    private static IEnumerable<Road> Find()
    {
        var roads = new List<Road>();
        Objects.FindAll(roads);
        // Roads already removed are filtered out, and sorting makes the result independent of the
        // order in which FindAll delivers them.
        return roads.Where(road => road.IsAlive).OrderBy(road => road.Transform.Position.Z);
    }

    private sealed record Kind(LevelPartSetup[] StartParts) : LevelPartKindSetup
    {
        /// <summary>
        /// With no loop parts, the kind ends after its start parts and the track returns to the
        /// main part.
        /// </summary>
        public LevelPartSetup[] LoopParts => [];
    }
}
