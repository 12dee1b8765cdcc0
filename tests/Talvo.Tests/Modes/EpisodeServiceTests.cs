/*
 * Tests how a finished run is reported to the server and what it changes for the player: counted
 * score, agent, next level and claimed episode rewards. The constructor loads a campaign with two
 * levels and a spy mission with one, and gives every objective key an empty counter. Tests fill
 * the counters, complete a level through the service or the mode, and read the request back as
 * JSON. The last test stands apart and examines where suitcases may appear along the track.
 */
using Korvat.Core;
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Modes;

public sealed class EpisodeServiceTests : LoggedInTest
{
    private readonly EpisodeService _episodes;
    private readonly GmCampaign _campaign;
    private readonly ObjectiveStats _counts = new();

    public EpisodeServiceTests()
        : base(
            """
            {"Environment": {"kind": 22, "prototypes": [{"id": 22.1.1.1}]},
             "GameMode": {"kind": 47},
             "Episode": {"kind": 41, "prototypes": [{"id": 41.3.1.1, "levels": [14.1.1.1, 14.1.1.2]}, {"id": 41.2.1.1, "levels": [14.1.2.1]}]},
             "Level": {"kind": 14, "prototypes": [
                {"id": 14.1.1.1, "refobjective1type": 18.1.1.1, "objective1value1": 100, "objective1value2": 300, "objective1value3": 500},
                {"id": 14.1.1.2}, {"id": 14.1.2.1, "refcharacterrestriction": 3.1.1.2}]}}
            """
        )
    {
        ServiceLocator.Bind<EpisodeService>(BindType.Lazy);
        _episodes = Service<EpisodeService>();
        _campaign = new(Balance.Episodes.Get(Id("41.3.1.1")), Balance.Levels.Get(Id("14.1.1.1")), LevelDifficulty.Normal);
        // Count writes into an existing entry, so the key must be present before it is called.
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            _counts[new(key)] = new();
    }

    /// <summary>
    /// The level's last target is 500, so a distance of 812.7 is reported as obj_score 500, while
    /// 312.7 is cut to 312. The field d and the player's MaxDistance are not capped and hold 812 in
    /// the first case.
    /// </summary>
    [Theory]
    [InlineData(812.7f, 500)]
    [InlineData(312.7f, 312)]
    public void A_run_counts_for_its_level_up_to_the_last_star(float distance, int counted)
    {
        Count(distance);
        // The distance is turned into a stretch number that starts at 1: with an interval of 500,
        // 150 lies in stretch 1 and 1250 in stretch 3, which gives box_indexes [1,3].
        _campaign.ItemDrop = new() { DistanceInterval = 500 };
        _campaign.ItemDrop.PickUp(150);
        _campaign.ItemDrop.PickUp(1250);

        Assert.True(Finish(_episodes.CompleteLevel(_campaign, _counts, score: 7)).Success);

        // A recorded request is the endpoint, a space and the body. Splitting into two parts at
        // most keeps spaces inside the JSON intact.
        var request = JsonParser.ParseObject(Assert.Single(Server.TakeRequests()).Split(' ', 2)[1]);
        Assert.Equal((counted, 0, (int)distance), ((int)request["obj_score"], (int)request["obj_score2"], (int)request["d"]));
        Assert.All(["lc", "ach", "stat", "dt"], key => Assert.IsType<JArray>(request[key]));
        Assert.Equal("[1,3]", request["box_indexes"].ToJson());
        Assert.Equal((int)distance, Me.PlayerStats.MaxDistance);
    }

    [Fact]
    public void A_run_counts_for_the_agent_that_its_mission_requires()
    {
        GmSpyMission mission = new(Balance.Episodes.Get(Id("41.2.1.1")), Balance.Levels.Get(Id("14.1.2.1")), LevelDifficulty.Normal);

        Finish(_episodes.CompleteLevel(mission, _counts, score: 7));

        var (request, agent) = (JsonParser.ParseObject(Assert.Single(Server.TakeRequests()).Split(' ', 2)[1]), Id("3.1.1.2"));
        // The agent is reported in three places, the last being the final element of lc, and they
        // have to agree.
        uint[] reported = [request["characterID"], request["player_stats"]["characterID"], request["lc"].AsArray()[^1]];
        Assert.All(reported, id => Assert.Equal(agent, id));
        Assert.Equal(agent, Assert.Single(Me.PlayerStats.CharacterSkinUseCount).Key);
    }

    [Fact]
    public void New_stars_advance_to_the_next_level_once_the_server_accepts_the_run()
    {
        Count(200);
        Server.Rejected.Add("episode/complete_level");
        Finish(_campaign.CompleteLevel(_counts, 200, lastStars: 0, newStars: 1));
        Assert.Equal((Id("14.1.1.1"), 1), (_campaign.LevelData!.ID, Gui.TakeMessages().Length));

        Server.Rejected.Clear();
        Finish(Me.Refresh(Read("""{"p": [{"episodeID": 41.3.1.1, "levelID": 14.1.1.1, "normalStar": 1}]}""")));
        Finish(_campaign.CompleteLevel(_counts, 200, lastStars: 1, newStars: 1));
        Assert.Null(_campaign.JustCompletedLevelData);
        Finish(_campaign.CompleteLevel(_counts, 200, lastStars: 0, newStars: 1));

        Assert.Equal((Id("14.1.1.2"), Id("14.1.1.1")), (_campaign.LevelData.ID, _campaign.JustCompletedLevelData!.LevelData.ID));
        Assert.Equal(Id("14.1.1.2"), Me.Settings.SelectedLevel);
    }

    /// <summary>
    /// The server sends one index per episode, and it covers the lower ones too: rewardIndex 1
    /// means that 0 and 1 are claimed. An unknown episode gives -1, so nothing is claimed there. A
    /// rejected claim must leave the index as it was.
    /// </summary>
    [Fact]
    public void Rewards_of_an_episode_are_taken_in_their_order()
    {
        EventLocator.Find<UserEvents>().ProgressInited.Raise(1001, Read("""{"eprewards": [{"episodeID": 41.3.1.1, "rewardIndex": 1}]}"""));
        var episode = Id("41.3.1.1");
        Assert.Equal((true, true, false), (Has(0), Has(1), Has(2)));
        Assert.Equal((-1, false), (_episodes.GetLastClaimedRewardIndex(7), _episodes.IsRewardClaimed(7, 0)));

        Server.Rejected.Add("episode/claim_reward");
        Assert.False(Finish(_episodes.ClaimReward(episode, 2)).Success);
        Assert.False(Has(2));
        Server.Rejected.Clear();
        Assert.True(Finish(_episodes.ClaimReward(episode, 2)).Success);
        Assert.True(Has(2));

        bool Has(int index) => _episodes.IsRewardClaimed(episode, index);
    }

    /// <summary>
    /// With stretches of 100, the distances 104 and 196 are too near a border and never succeed in
    /// 2000 tries. In the middle, at 150, about half succeed; the wide range of 850 to 1150 keeps
    /// chance from failing the test.
    /// </summary>
    [Fact]
    public void Suitcases_lie_apart_and_never_where_two_stretches_meet()
    {
        var drop = new ItemDrop { DistanceInterval = 100 };
        Assert.Equal(0, Try(104) + Try(196));
        Assert.InRange(Try(150), 850, 1150);

        drop.Spawn(150);
        drop.NextPowerup();
        // 190 and 290 are equally far from the end of their stretch, so the difference comes from
        // the suitcase already placed at 150, not from the border.
        Assert.Equal(0, Try(190));
        Assert.NotEqual(0, Try(290));

        int Try(float distance) => Enumerable.Range(0, 2000).Count(_ => drop.CanSpawnAtDistance(distance));
    }

    private void Count(float distance) => _counts[new Objective(ObjectiveKeys.Distance)]!.Value = distance;
}
