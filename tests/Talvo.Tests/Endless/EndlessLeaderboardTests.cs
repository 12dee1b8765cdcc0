/*
 * Tests how the endless event service joins the running event, fetches and caches its ranking,
 * keeps the player's last score and hands out rewards and leagues. The constructor loads two
 * consecutive one-day events and prepares the server's replies to the join and leaderboard
 * requests; xUnit repeats this for every test. A test then moves the server clock, calls the
 * service through Finish and compares the outcome with the requests that were recorded.
 * TakeRequests also empties that record, so each check covers what was sent since the previous
 * one.
 */
using Korvat.Core;
using Talvo.Endless.BLL;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Tests.App;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Endless;

/// <summary>The fixture has one event per day and three leagues. The player's id is 1001.</summary>
public sealed class EndlessLeaderboardTests : LoggedInTest
{
    private readonly EndlessLeaderboardService _endless;

    public EndlessLeaderboardTests()
        : base(
            """
            {"Environment": {"kind": 22, "prototypes": [{"id": 22.1.1.1}]}, "GameMode": {"kind": 47},
             "EndlessLeague": {"kind": 44, "prototypes": [
                {"id": 44.0.1.1, "minscore": 50, "promotescore": 100}, {"id": 44.0.1.2, "minscore": 100, "promotescore": 200},
                {"id": 44.0.1.3, "minscore": 200, "promotescore": 300}]},
             "LiveOpsEndless": {"kind": 40, "prototypes": [
                {"id": 40.1.1.1, "refenv": 22.1.1.1, "startdate": "03/04/2025 00:00:00", "enddate": "03/05/2025 00:00:00", "moods": [0]},
                {"id": 40.1.1.2, "refenv": 22.1.1.1, "startdate": "03/05/2025 00:00:00", "enddate": "03/06/2025 00:00:00", "moods": [0]}]}}
            """
        )
    {
        ServiceLocator.Bind<EndlessLeaderboardService>(BindType.Lazy);
        _endless = Service<EndlessLeaderboardService>();
        SetServerTime("2025-03-04 12:00");
        Server.Responses["endless_event/join"] = Json("""{"eventID": 40.1.1.1, "leagueID": 2}""");
        Server.Responses["endless_event/leaderboard"] =
            """{"leaderboard": {"records": [{"uid": 2, "score": 300}, {"uid": 1001, "score": 0}, {"uid": 3, "score": 500}, {"uid": 4, "score": 0}]}}""";
    }

    /// <summary>
    /// Entries with a score of 0 are left out of Records, so rivals 3 and 2 get ranks 1 and 2,
    /// while GetRecord still finds the player at rank 200. A score of 400 fits between 500 and 300
    /// and gives rank 2. Lowering it to 100 gives rank 3, but the character set first, 9, is kept.
    /// </summary>
    [Fact]
    public void Records_are_ranked_by_score_and_a_player_without_one_is_last()
    {
        var ranking = Finish(_endless.GetLeaderboard())!;

        Assert.Equal([(3, 1), (2, 2)], ranking.Records.Select(record => (record.UserId, record.Rank)));
        Assert.Equal(200, ranking.GetRecord(1001)!.Rank);
        ranking.SetScore(1001, 400, characterId: 9);
        Assert.Equal((2, 9u), (ranking.GetRecord(1001)!.Rank, ranking.GetRecord(1001)!.CharacterId));
        ranking.SetScore(1001, 100, characterId: 8);
        Assert.Equal((3, 9u), (ranking.GetRecord(1001)!.Rank, ranking.GetRecord(1001)!.CharacterId));
    }

    /// <summary>
    /// Rival 2 also has 300, so the order of the two shows how a tie is resolved.
    /// </summary>
    [Fact]
    public void The_player_is_ranked_before_a_rival_with_the_same_score()
    {
        var ranking = Finish(_endless.GetLeaderboard())!;

        ranking.SetScore(1001, 300, characterId: 0);

        Assert.Equal([3, 1001, 2], ranking.Records.Select(record => record.UserId));
    }

    /// <summary>
    /// The second call at the same moment is answered from the cache. An hour later the ranking is
    /// requested again but the join is not repeated; on the next day both are sent, because another
    /// event runs. Raising UserChanged clears the joined event, and on 6 March no event is open, so
    /// the result is null without a request.
    /// </summary>
    [Fact]
    public void An_event_is_joined_once_and_its_ranking_requested_once_a_minute()
    {
        Finish(_endless.GetLeaderboard());
        Finish(_endless.GetLeaderboard());
        Assert.Equal(["endless_event/join {}", "endless_event/leaderboard {}"], Server.TakeRequests());

        SetServerTime("2025-03-04 13:00");
        Finish(_endless.GetLeaderboard());
        Assert.Equal(["endless_event/leaderboard {}"], Server.TakeRequests());

        SetServerTime("2025-03-05 12:00");
        Finish(_endless.GetLeaderboard());
        Assert.Equal(["endless_event/join {}", "endless_event/leaderboard {}"], Server.TakeRequests());

        EventLocator.Find<UserEvents>().UserChanged.Raise();
        Assert.Null(_endless.JoinedEvent);
        SetServerTime("2025-03-06 12:00");
        Assert.Null(Finish(_endless.GetLeaderboard()));
        Assert.Empty(Server.TakeRequests());
    }

    [Fact]
    public void An_event_that_the_balance_has_dropped_counts_as_not_joined()
    {
        // The balance has no event 40.1.1.9. The stored id must not count as a join, and must not
        // stop the ranking from loading either.
        JoinedEvent.SaveToPlayerPrefs(Id("40.1.1.9"), 1);
        Assert.False(_endless.IsJoinedToActiveEvent());
        Assert.NotNull(Finish(_endless.GetLeaderboard()));
    }

    [Fact]
    public void A_score_that_the_ranking_does_not_know_yet_is_shown_all_the_same()
    {
        var counts = new ObjectiveStats();
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            counts[new(key)] = new() { Value = 10 };
        var mode = new GmEndlessEvent(Balance.LiveOpsEndless.SortedData[0]);
        Finish(mode.RefreshLeaderboard());
        // The leaderboard reply still lists the player with 0, so the 450 can come only from this
        // answer to the sent score.
        Server.Responses["endless_event/send_score"] = Json("""{"scoreresult": {"eventID": 40.1.1.1, "leagueID": 2, "score": 450}}""");
        Assert.True(Finish(mode.SendScore(counts, 450, 0, 0)).Success);

        SetServerTime("2025-03-04 13:00");
        Finish(mode.RefreshLeaderboard());
        Assert.Equal(450, mode.GetLastScore());

        // A rejected score leaves the last one at 450 and shows one message. With sending switched
        // off, the same call reports success and contacts no server; the requests are emptied
        // first so that the final check sees that call alone.
        Server.Rejected.Add("endless_event/send_score");
        Assert.False(Finish(mode.SendScore(counts, 900, 0, 0)).Success);
        Assert.Equal((450, 1), (_endless.LastScore!.Score, Gui.TakeMessages().Length));
        _endless.EnabledSendScore = false;
        Server.TakeRequests();
        Assert.True(Finish(mode.SendScore(counts, 900, 0, 0)).Success);
        Assert.Empty(Server.TakeRequests());
    }

    [Fact]
    public void Results_of_past_events_wait_until_their_reward_is_taken()
    {
        EventLocator
            .Find<UserEvents>()
            .ProgressInited.Raise(
                1001,
                Read(
                    """
                    {"endlessdata": {"endlessrewards": [
                        {"endlessID": 40.1.1.1, "rewardID": 12.1.1.2, "position": 3}, {"endlessID": 40.1.1.2, "rewardID": 99.1.1.1, "position": 1}]}}
                    """
                )
            );
        Assert.Equal([Id("40.1.1.1")], _endless.Rewards.Keys);
        Assert.True(_endless.HasNewResult());

        Assert.True(Finish(_endless.ClaimReward(Id("40.1.1.1"))));
        Assert.False(_endless.HasNewResult());
    }

    /// <summary>
    /// Reaching promotescore is enough to rise: 200 in league 2 leads to 3. Falling below minscore
    /// moves down, as 99 does, but a score of 0 keeps the league. The ends hold: 900 stays in
    /// league 3 and 20 stays in league 1.
    /// </summary>
    [Theory]
    [InlineData(2, 200, 3)]
    [InlineData(2, 150, 2)]
    [InlineData(2, 99, 1)]
    [InlineData(2, 0, 2)]
    [InlineData(3, 900, 3)]
    [InlineData(1, 20, 1)]
    public void Players_move_one_league_at_a_time_and_never_beyond_the_last(int league, int score, int next) =>
        Assert.Equal(next, EndlessLeagueBLL.GetNextLeague([.. Balance.EndlessLeague.Rows.Values], new(score, league, 0)));
}
