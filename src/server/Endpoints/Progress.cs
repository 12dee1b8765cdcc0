/*
 * Gives the client its view of a player's stored progress and raises the player's level. Get first
 * brings the stored player up to date, then takes the response of Refresh and adds what that
 * leaves out, such as settings, news and offers. The client can also call Refresh directly, and
 * then none of Get's updates run. LevelUp works apart from both and changes the level that Refresh
 * reports.
 */
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for the player's full progress and for levelling up.</summary>
internal static class Progress
{
    [Endpoint("account/get_user_progress")]
    public static JObject Get(PlayerRequest request)
    {
        // The steps before Refresh change the player, and the response is built only afterwards so
        // that it shows the new amounts.
        var player = request.Player;
        foreach (var id in request.Ledger.Energy.All)
            request.Ledger.Energy.Refill(player, id);
        // Adds each shortfall to what the player holds: with 30 held and 20 missing, the new
        // amount is 50. The key is left out here, while Shop.BuyOffer includes it.
        foreach (var (currency, amount) in TutorialSupport.FindMissingMoney(request, includesKey: false))
            player.Items[currency] = player.AmountOf(currency) + amount;
        EndlessCompetition.CloseEnded(request);
        // The news and the player's name are looked up in this language further down, so it must
        // be set before they are built.
        player.Language = request.NameOrEmpty(LANGUAGE);
        Payments.MailUndelivered(request);
        var response = Refresh(request);
        // Flattens the nested settings, keyed by type and then by reference, into one list with an
        // entry per value.
        response[SETTINGS] = new JArray(
            from values in player.Settings
            from value in values.Value
            select new JObject
            {
                [TYPE] = (int)values.Key,
                [REFERENCE] = value.Key,
                [VALUE] = value.Value,
            }
        );
        response[NEWS] = News.Describe(request);
        response[ENDLESS_DATA] = EndlessEvents.Describe(player.Endless, request.Balance);
        response[SPECIAL_OFFERS] = SpecialOffers.Describe(request);
        DailyDeals.WriteTo(response, request);
        response[NAME] = request.Game.NameOf(player);
        response[AGE] = player.Age;
        // Sent as text because a present-day tick count is above 2^53, where a JSON reader that
        // uses doubles would lose digits.
        response[LAST_ENERGY_REFILL] = $"{request.Ledger.Energy.LastRefill.Ticks}";
        response[PURCHASE_AMOUNT] = player.Payments.Count;
        // The stored value is one higher than the index sent, so a stored 1 goes out as index 0.
        response[EPISODE_REWARDS] = new JArray(
            from episode in player.EpisodeRewards
            where SpyMissions.HasProgress(episode.Key, request)
            select new JObject { [EPISODE_ID] = episode.Key, [REWARD_INDEX] = episode.Value - 1 }
        );
        return response;
    }

    /// <summary>The client calls this to resynchronize after a lost response.</summary>
    [Endpoint("account/refresh_crit_data")]
    public static JObject Refresh(PlayerRequest request)
    {
        // Ranks are listed for every skin in the balance, with a default for agents the player
        // lacks, whereas abilities come only from agents the player has.
        var response = new JObject
        {
            [INVENTORY] = new JArray(request.Player.Items.Select(item => ItemJson.Describe(item.Key, item.Value))),
            [CHARACTER_LEVELS] = new JArray(
                request.Balance.CharacterSkins.Rows.Keys.Select(id => Agents.DescribeRank(id, request.Player.Agents.GetValueOrDefault(id)))
            ),
            [CHARACTER_ABILITIES] = new JArray(request.Player.Agents.SelectMany(agent => Agents.DescribeSkills(agent.Key, agent.Value))),
            [PROGRESS] = new JArray(
                from episode in request.Player.Levels
                where SpyMissions.HasProgress(episode.Key, request)
                from level in episode.Value
                select DescribeLevel(episode.Key, level.Key, level.Value)
            ),
            [XP_LEVEL] = request.Player.Level,
            [PREMIUM] = request.Player.HasNoAds,
        };
        Tasks.WriteTo(response, request);
        return response;
    }

    /// <summary>Advances one level per request, because the client shows one level's reward at a time.</summary>
    [Endpoint("account/level_up")]
    public static JObject LevelUp(PlayerRequest request)
    {
        var player = request.Player;
        // Taking the first higher row, not level + 1, tolerates gaps in the level numbers but
        // relies on the rows being sorted by level. Past the last row the result is null, which is
        // rejected like too little experience. If the next row needs 500, then 499 fails and 500
        // passes; the experience is not deducted here.
        var next = request.Balance.XPSystem.SortedData.FirstOrDefault(row => row.Level > player.Level);
        if (next == null || player.AmountOf(request.Balance.GetXPId) < next.XP)
            throw new TalvoException("The experience does not reach the next level.", TalvoServerErrorCode.InvalidXPLevel);
        player.Level = next.Level;
        request.Ledger.Give(InventoryChangeType.LevelUpReward, next.RewardTypes, next.RewardValues);
        return new() { [XP_LEVEL] = player.Level };
    }

    /// <summary>Includes both difficulties, because the client replaces its whole record of the level.</summary>
    public static JObject DescribeLevel(uint episode, uint level, LevelProgress progress) =>
        new()
        {
            [EPISODE_ID] = episode,
            [LEVEL_ID] = level,
            [NORMAL_SCORE_1] = ClientJson.Number(progress.Normal.Score1),
            [NORMAL_SCORE_2] = ClientJson.Number(progress.Normal.Score2),
            [NORMAL_STAR] = progress.Normal.Stars,
            [HARD_SCORE_1] = ClientJson.Number(progress.Hard.Score1),
            [HARD_SCORE_2] = ClientJson.Number(progress.Hard.Score2),
            [HARD_STAR] = progress.Hard.Stars,
        };
}
