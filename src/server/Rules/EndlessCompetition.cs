/*
 * Settles a player's finished weekly entry and hands out the entry of the running event. Join
 * calls CloseEnded first, since an ended entry left in place would be returned instead of a new
 * one. Settling updates the league, ranks the score against simulated rivals and stores any reward
 * under the event's id.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Endless.BLL;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>Enters players into the weekly endless event, and promotes or demotes them when it ends.</summary>
internal static class EndlessCompetition
{
    /// <summary>Returns the player's entry in the current event, creating it on first use.</summary>
    public static EndlessEntry Join(PlayerRequest request)
    {
        CloseEnded(request);
        var open =
            request.Balance.GetActiveEndlessEventInTime(request.Now)
            ?? throw new TalvoException("There is no event.", TalvoServerErrorCode.NoRunningEvent);
        var endless = request.Player.Endless;
        return endless.Entry ??= new()
        {
            Event = open.ID,
            Ends = open.EndDate,
            League = endless.League,
        };
    }

    /// <summary>A player without a score stays in the same league and gets no reward.</summary>
    public static void CloseEnded(PlayerRequest request)
    {
        var endless = request.Player.Endless;
        if (endless.Entry is not { } entry || request.Now < entry.Ends)
            return;
        // Clearing the entry makes a repeated call return early, so an event is settled once.
        endless.Entry = null;
        if (entry.Score <= 0)
            return;
        endless.LastEntry = entry;
        endless.League = EndlessLeagueBLL.GetNextLeague(
            [.. request.Balance.EndlessLeague.SortedData],
            new(entry.Score, entry.League, entry.Event)
        );

        var league = LeagueOf(entry, request.Balance);
        var rivals = Rival.Of(request.Player.Uid, entry.Event, request.Balance);
        // Rivals count with their final scores and a tie favors the player: three higher scores
        // give position 4. This must run before the next line changes ExpectedScore.
        var position = 1 + rivals.Count(rival => rival.GetScore(endless.ExpectedScore, progress: 1) > entry.Score);
        endless.ExpectedScore = (endless.ExpectedScore + entry.Score) / 2;
        // Picks the first tier that reaches the position: with last places 1, 3 and 10, position 4
        // gives index 2. Beyond the last tier the index is -1 and no result is stored.
        var reward = Array.FindIndex(league.RewardPlayerCounts, lastPlace => position <= lastPlace);
        if (reward >= 0)
            endless.Results[entry.Event] = new(
                entry.League,
                position,
                endless.League.CompareTo(entry.League) switch
                {
                    > 0 => PromotionType.Promote,
                    < 0 => PromotionType.Demote,
                    _ => PromotionType.None,
                },
                reward,
                league.RewardReferences[reward],
                league.RewardValues[reward]
            );
    }

    public static EndlessLeagueData LeagueOf(EndlessEntry entry, BalanceService balance) => balance.EndlessLeague.GetBySubId(entry.League)!;
}
