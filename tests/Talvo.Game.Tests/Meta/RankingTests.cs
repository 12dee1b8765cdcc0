/*
 * Tests the ranking of the endless event, the list of leagues, and the result popup that pays the
 * prize after an event. The ranking tests set scores in a leaderboard or build a model by hand.
 * The result tests submit a run and move the clock past the end of the event, mostly through
 * FinishTheWeek, which leaves the result popup open to be claimed, refused or closed. Entries
 * written to Leaderboards.Rewards provide further results, which follow when the open one is
 * claimed.
 */
using Talvo.Events;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests.Meta;

public sealed class RankingTests : MetaScreenTest
{
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    /// <summary>
    /// As a submitted run this score takes first place, which brings the prize of 30 and the
    /// promotion from the Bronze to the Silver league.
    /// </summary>
    private const int WinningScore = 15_000;
    private const int FirstPrize = 30;

    private static EndlessLeaderboardService Leaderboards => ServiceLocator.Get<EndlessLeaderboardService>();
    private static GUIEndlessRanking Ranking => View<GUIEndlessRanking>();
    private static ResultFields Result => View<GUIEndlessResults>().Fields.DataRow;

    [Fact]
    public void The_ranking_opens_at_the_own_row_and_follows_a_new_leaderboard()
    {
        var prompts = 0;
        EventLocator.Find<GUIEvents>().ShowRateMe.AddListener(_ => Task.FromResult(++prompts));
        var leaderboard = CurrentEvent.GetLeaderboard()!;
        // Half a point above the record at index 10 puts the player directly ahead of it, in place
        // 11.
        leaderboard.SetScore(GameState.Me.ID, leaderboard.Records[10].Score + 0.5f, characterId: 0);
        Tap("LeaderboardButton");
        WaitFor(IsOpen<GUIEndlessRanking>);
        Run(30);

        var own = Ranking.UserList.Single(row => row.UserId == GameState.Me.ID);
        Assert.Equal("11", own.Rank.AsString());
        Assert.InRange(own.Rank.SceneObject!.Transform.Position.Y, 0, 600);
        Deliver(leaderboard);
        // Arriving in place 11 must not ask for a rating. The winning score below asks exactly
        // once.
        Assert.Equal(0, prompts);

        leaderboard.SetScore(GameState.Me.ID, WinningScore, characterId: 0);
        Deliver(leaderboard);
        Assert.Equal((1, 27, GameState.Me.ID), (prompts, Ranking.UserList.Count, Ranking.UserList[2].UserId));
        Assert.DoesNotContain("No results yet", TextsOf(Ranking));
        // Index 6 is the character right after "Place ", so the digit test keeps the prize ranges
        // and drops other texts that begin with this word.
        Assert.Equal(
            ["Place 1", "Place 2-3", "Place 4-10", "Place 11-25"],
            TextsOf(Ranking).Where(text => text.StartsWith("Place ") && char.IsDigit(text[6]))
        );

        // Raises the event that announces a leaderboard, so the open ranking updates without a
        // request to the server.
        static void Deliver(EndlessLeaderboard leaderboard) =>
            EventLocator.Find<EndlessLeaderboardEvents>().LeaderboardArriveSuccess.Raise(leaderboard);
    }

    [Fact]
    public void Without_a_leaderboard_the_ranking_shows_the_lowest_league_and_a_note()
    {
        // This event is made from its data row alone and has no leaderboard.
        EndlessRankingModel model = new(GameState.Me, new(CurrentEvent.LiveOpsEndlessData));
        Finish(MainNavigatorController.GetInstance().ChangeNavigatorTab<EndlessRankingController>(model));
        Run(10);

        // Assert.Superset takes the required texts first and allows the screen to show more than
        // these.
        Assert.Superset(new HashSet<string> { "Bronze league", "No results yet" }, TextsOf(Ranking).ToHashSet());
    }

    [Fact]
    public void The_highest_league_shows_no_target_above_its_minimum()
    {
        // The data is sorted upwards, so the last entry is the highest league. The empty list
        // gives its leaderboard no records.
        var (row, league) = (CurrentEvent.LiveOpsEndlessData, Balance.EndlessLeague.SortedData[^1]);
        EndlessRankingModel model = new(GameState.Me, new(row, new(league, [], GameState.Me, row)));
        Finish(MainNavigatorController.GetInstance().ChangeNavigatorTab<EndlessRankingController>(model));

        Assert.Equal("Stay in: 10,000", Ranking.Fields.DataRow.ScoreRange.AsString());
    }

    [Fact]
    public void The_leagues_are_listed_from_the_top_with_their_limits_and_the_own_one_is_marked()
    {
        Tap("LeaderboardButton");
        WaitFor(IsOpen<GUIEndlessRanking>);
        Tap("OnInfo");

        var leagues = View<GUIEndlessLeaguesPopup>().LeagueList;
        Assert.Equal([false, false, false, false, true], leagues.Select(row => row.CurrentLeagueBackground.IsVisible()));
        // Indices 0, 2 and 4 pick the highest, the middle and the lowest league. Only the middle
        // one has both a limit for staying and one for moving up.
        Assert.Equal(
            ["Stay in: 10,000", "Stay in: 3,000\nMove up: 10,000", "Move up: 3,500"],
            leagues.Where((_, index) => index % 2 == 0).Select(row => row.PromotionInfoText.AsString())
        );
    }

    [Fact]
    public void An_event_that_ends_while_the_ranking_is_open_pays_its_prize_once_at_the_hub()
    {
        var before = AmountOf(Diamonds);
        WinTheWeek();
        Assert.Equal(
            ("1", "Promoted!", "Silver league"),
            (Result.ActualPosition.AsString(), Result.PromotionType.AsString(), Result.LeagueName.AsString())
        );
        // The result cannot be closed while its prize is still to be claimed; the button becomes
        // available only after a claim has failed.
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnClose"));

        Tap("OnClaim");
        WaitFor(() => !IsOpen<GUIEndlessResults>());
        // Loading everything again shows that the server stored the claim: the prize is there
        // once, the result stays away, and the league is the new one.
        Restart();

        Assert.Equal((before + FirstPrize, false, 2), (AmountOf(Diamonds), IsOpen<GUIEndlessResults>(), CurrentEvent.GetLeague()!.SubID));
    }

    [Fact]
    public void A_player_who_returns_after_months_sees_the_new_league()
    {
        SubmitRun(WinningScore);
        SkipTo(CurrentEvent.GetEndDate().AddDays(100));
        Restart();

        Assert.Equal(("Promoted!", "Silver league"), (Result.PromotionType.AsString(), Result.LeagueName.AsString()));
    }

    [Fact]
    public void After_a_failed_claim_the_result_can_be_closed_and_returns_with_the_next_hub()
    {
        var before = AmountOf(Diamonds);
        WinTheWeek();
        Driver.Connection.DisturbNext("endless_event/get_reward", UnreliableConnection.Outcome.Refused);
        Tap("OnClaim");

        Tap("OnClose");
        Assert.False(IsOpen<GUIEndlessResults>());
        // Visiting the tasks and closing them leads back to the hub, which shows the unclaimed
        // result again. This claim succeeds because the disturbance applied to one request only.
        Tap("sprTasksButton");
        Tap("OnClose");
        Tap("OnClaim");

        WaitFor(() => !IsOpen<GUIEndlessResults>());
        Assert.Equal(before + FirstPrize, AmountOf(Diamonds));
    }

    [Fact]
    public void A_claim_whose_response_is_lost_pays_once()
    {
        var before = AmountOf(Diamonds);
        WinTheWeek();
        Driver.Connection.DisturbNext("endless_event/get_reward", UnreliableConnection.Outcome.ResponseLost);
        Tap("OnClaim");

        WaitFor(() => !IsOpen<GUIEndlessResults>());
        // One prize and no new result together show that the client recovered from the lost
        // response without being paid twice.
        Assert.Equal((before + FirstPrize, false), (AmountOf(Diamonds), Leaderboards.HasNewResult()));
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void A_result_cannot_be_left_while_its_claim_waits_for_the_response()
    {
        WinTheWeek();
        (Driver.Connection.Seed, Driver.Connection.MaxDelay) = (1, 4);
        Tap("OnClaim");

        // The delay set above keeps the claim waiting, and the fixed seed makes it repeatable, so
        // Escape falls into the time before the response.
        Press(KeyCode.Escape);
        Run(10);

        Assert.True(IsOpen<GUIEndlessResults>());
        WaitFor(() => !IsOpen<GUIEndlessResults>());
        Assert.False(Leaderboards.HasNewResult());
    }

    [Fact]
    public void The_next_result_replaces_a_claimed_one_and_shows_no_league_if_it_is_unknown()
    {
        WinTheWeek();
        // This result names no league and no promotion, so the popup has to empty the promotion
        // text and hide its header instead of keeping those of the first result.
        Leaderboards.Rewards[1] = new(
            new JObject
            {
                [ServerFields.ENDLESS_ID] = 1,
                [ServerFields.REWARD_ID] = Diamonds,
                [ServerFields.POSITION] = 9,
            }
        );
        Assert.Equal("Next minimum: 1,500\nNext goal: 5,000", Result.PromotionInfo.AsString());

        Tap("OnClaim");

        WaitFor(() => Result.ActualPosition.AsString() == "9");
        Assert.Equal(("", false), (Result.PromotionInfo.AsString(), Result.PromotionHeader.IsVisible()));
    }

    [Fact]
    public void Laurels_honour_a_player_who_stays_in_the_league_only_for_a_top_place()
    {
        // A score of 1 ends in the last of 25 places and brings no promotion, so there are no
        // laurels.
        FinishTheWeek(score: 1);
        var view = View<GUIEndlessResults>();
        Assert.Equal(("25", "of 25"), (Result.ActualPosition.AsString(), Result.GroupSize.AsString()));
        // The lowest league has no minimum to keep, so the text names only the goal.
        Assert.Equal("Next goal: 3,500", Result.PromotionInfo.AsString());
        Assert.Equal((false, false), (view.Laurels.IsActive, view.Confetti.IsActive));

        var nextEvent = CurrentEvent.LiveOpsEndlessData.ID;
        // Place 10, also without a promotion, does count as a top place and brings laurels and
        // confetti.
        Leaderboards.Rewards[nextEvent] = new(
            new JObject
            {
                [ServerFields.ENDLESS_ID] = nextEvent,
                [ServerFields.LEAGUE_ID] = 1,
                [ServerFields.REWARD_ID] = Diamonds,
                [ServerFields.PROMOTION] = (int)PromotionType.None,
                [ServerFields.POSITION] = 10,
            }
        );
        Tap("OnClaim");

        WaitFor(() => Result.ActualPosition.AsString() == "10");
        Assert.Equal((true, true), (view.Laurels.IsActive, view.Confetti.IsActive));
    }

    private void WinTheWeek() => FinishTheWeek(WinningScore);

    /// <summary>
    /// Submits a score, shows the ranking until the event is over, and returns to the hub, which shows the result.
    /// </summary>
    private void FinishTheWeek(int score)
    {
        SubmitRun(score);
        Tap("LeaderboardButton");
        WaitFor(IsOpen<GUIEndlessRanking>);
        // The end date is read before the clock moves, because CurrentEvent refers to the next
        // event afterwards.
        SkipPast(CurrentEvent.GetEndDate());
        Assert.StartsWith("This event is over.", Ranking.Fields.DataRow.EventTimerValue.AsString());
        Tap("OnBack");
        WaitFor(IsOpen<GUIEndlessResults>);
        // Callers read labels and tap buttons right after this, so the popup gets sixty frames to
        // settle.
        Run(60);
    }
}
