/*
 * Shows the endless ranking with the player unranked, last and first, the popup with the leagues,
 * and the result screen after an event. The current event is the basis for all of it: its
 * leaderboard is refreshed once, and WithScore then builds variants from its rivals without
 * changing it. ShowLeagues opens its popup from the ranking that ShowRanking left open, so the
 * league of the last ranking applies there too. ShowResult places a made-up reward in the
 * leaderboard service and reopens the hub to have it displayed.
 */
using Korvat.Core;
using Korvat.Json;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The ranking with the player in various places, the list of leagues, and the final result of an event.</summary>
internal sealed class RankingTour : ScreenTour
{
    private static SortedBalanceTable<EndlessLeagueData> Leagues => ServiceLocator.Get<BalanceService>().EndlessLeague;

    protected override async Task Run()
    {
        // An endless event must be running. Its leaderboard has to be refreshed before WithScore,
        // which reads the records without a null check.
        var current = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        await current.RefreshLeaderboard();

        // No leaderboard is passed along with the event, which makes the ranking empty.
        await ShowRanking("empty", new(current.LiveOpsEndlessData));
        await ShowRanking("unranked", WithScore(current, league: 1, score: 0));
        await ShowLeagues("first-league");
        // A score of 1 puts the player below the rivals, and 2,345,678 in the next state puts the
        // player above them.
        await ShowRanking("own-row-last", WithScore(current, league: 3, score: 1));
        await ShowRanking("own-row-first", WithScore(current, league: 5, score: 2_345_678));
        await ShowLeagues("last-league");
        await ShowLeaguesWithFewRewards();
        await Tap("OnBack");
        await Until(() => GameState.IsAtHub);

        await ShowResult("up", current, league: 4, position: 1, PromotionType.Promote);
        await ShowResult("down", current, league: 2, position: 24, PromotionType.Demote);
        await ShowResult("stayed", current, league: 3, position: 7, PromotionType.None);
    }

    /// <summary>Returns the event with its real rivals, but in another league and with this score for the player.</summary>
    private static GmEndlessEvent WithScore(GmEndlessEvent current, int league, float score)
    {
        var me = GameState.Me;
        // The player's existing record is left out before the new one is added, as the player
        // would otherwise be listed twice. This is a new list, so the event's own records stay as
        // they are.
        List<EndlessLeaderboardRecord> records =
        [
            .. current.GetLeaderboard()!.Records.Where(record => record.UserId != me.ID),
            new(me.ID, score, rank: 0, me.Settings.SelectedCharacter.ID, playerNametag: 0, playerIcon: 0),
        ];
        return new(current.LiveOpsEndlessData, new(Leagues.GetBySubId(league)!, records, me, current.LiveOpsEndlessData));
    }

    /// <summary>
    /// Rebuilds the league with its reward columns cut to the first entries. The three arrays
    /// belong together by index and must be cut to the same length: with count 2, player counts of
    /// 1, 3 and 10 become 1 and 3. A count above their length would throw.
    /// </summary>
    private static EndlessLeagueData WithRewards(EndlessLeagueData league, int count) =>
        new(
            new()
            {
                ["id"] = league.ID,
                ["minscore"] = league.MinimumScore,
                ["promotescore"] = league.PromoteScore,
                ["rewardplayercounts"] = new JArray(league.RewardPlayerCounts[..count].Select(value => (JValue)value)),
                ["refrewards"] = new JArray(league.RewardReferences[..count].Select(value => (JValue)value)),
                ["rewardamounts"] = new JArray(league.RewardValues[..count].Select(value => (JValue)value)),
            }
        );

    private async Task ShowRanking(string state, GmEndlessEvent mode)
    {
        await GameActions.LeaveHub();
        await Gui.MainNavigator.ChangeNavigatorTab<EndlessRankingController>(new EndlessRankingModel(GameState.Me, mode));
        await Show<GUIEndlessRanking>(state, ShortSettleSeconds);
    }

    private async Task ShowLeagues(string state)
    {
        await Tap("OnInfo");
        await Show<GUIEndlessLeaguesPopup>(state, ShortSettleSeconds);
        await Tap("OnClose");
        await Closed<GUIEndlessLeaguesPopup>();
    }

    /// <summary>The balance has no such leagues, so two of its rows are replaced temporarily.</summary>
    private async Task ShowLeaguesWithFewRewards()
    {
        // The cast gives write access to the balance's own table, so the replaced rows are seen
        // wherever the leagues are read by ID until they are put back.
        var rows = (IDictionary<uint, EndlessLeagueData>)Leagues.Rows;
        // Both rows are read before the replacement, because these references are what restores
        // the table.
        var (first, second) = (Leagues.SortedData[0], Leagues.SortedData[1]);
        (rows[first.ID], rows[second.ID]) = (WithRewards(first, count: 1), WithRewards(second, count: 2));
        await ShowLeagues("one-and-two-rewards");
        (rows[first.ID], rows[second.ID]) = (first, second);
    }

    private async Task ShowResult(string state, GmEndlessEvent current, int league, int position, PromotionType promotion)
    {
        var results = ServiceLocator.Get<EndlessLeaderboardService>().Rewards;
        var (eventId, row) = (current.LiveOpsEndlessData.ID, Leagues.GetBySubId(league)!);
        // Finds the first reward group whose last place still covers the position: with groups
        // ending at 1, 3 and 10, position 7 gives index 2. A position behind the last group gives
        // -1, which the array accesses below cannot take, so callers must choose one that earns a
        // reward.
        var reward = Array.FindIndex(row.RewardPlayerCounts, lastPlace => position <= lastPlace);
        // Stored before the hub is reopened, since that is when the result screen comes up.
        results[eventId] = new(
            new JObject
            {
                [ServerFields.ENDLESS_ID] = eventId,
                [ServerFields.LEAGUE_ID] = league,
                [ServerFields.REWARD_ID] = row.RewardReferences[reward],
                [ServerFields.REWARD_AMOUNT] = row.RewardValues[reward],
                [ServerFields.PROMOTION] = (int)promotion,
                [ServerFields.POSITION] = position,
            }
        );
        await GameActions.ReopenHub(current);
        await Show<GUIEndlessResults>(state);
        // Taken out while the screen is still open, so the made-up result is not there to be shown
        // again once it closes.
        results.Remove(eventId);
        Host.Input.Press(KeyCode.Escape);
        await Closed<GUIEndlessResults>();
    }
}
