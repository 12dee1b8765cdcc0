/*
 * Sends a finished endless run to the server and keeps the local copies in step with the answer:
 * the player statistics, LastScore and the loaded leaderboard change only after a response with
 * JSON. SetRewards rebuilds Rewards from the user's progress or from a join response, and
 * ClaimReward removes an entry once the server has confirmed it.
 */
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Objectives;
using Talvo.Player;

namespace Talvo.GameMode;

/// <content>Submits scores and claims event rewards.</content>
public partial class EndlessLeaderboardService
{
    /// <summary>Submits a run unless <see cref="EnabledSendScore"/> is false. Shows an error if the server rejects it.</summary>
    /// <param name="distanceScore">Determines the experience gained.</param>
    public async Task<InventoryResponse> SendScore(float score, float distanceScore, GmBase gameMode, ObjectiveStats stats)
    {
        // A switched-off submission returns true, unlike the false of a rejected one, and leaves
        // statistics and LastScore untouched.
        if (!EnabledSendScore)
            return new(true);
        var me = _userService.Me;
        // Null for any mode other than GmEndlessEvent; the update then carries no league and no
        // record is changed below.
        var leaderboard = (gameMode as GmEndlessEvent)?.GetLeaderboard();
        PlayerStatUpdate update = new(stats, gameMode.Runner.ID, score, leaderboard?.League);
        JObject body = new()
        {
            [ServerFields.PLAYER_STATS] = update.ToJObject(),
            [ServerFields.CHARACTER_ID] = update.CharacterID,
            [ServerFields.SCORE] = score,
            [ServerFields.COLLECTED_CURRENCY] = (int)stats.GetFullValue(new(ObjectiveKeys.CollectSoftCurrency)),
            [ServerFields.XP_SCORE] = (int)distanceScore,
        };
        RunReport.AddTo(body, gameMode, stats);

        var response = await Send(ServerEndpoints.ENDLESS_EVENT_SEND_SCORE, body);
        // Listeners hear of the failure before the error message is awaited, so they do not wait
        // for it.
        if (response.GetJson() is not { } json)
        {
            _endlessLeaderboardEvents.ScoreSentFailed.Raise();
            await response.ShowFailure(LocalizationKeys.FAILEDCOMPLETELEVEL);
            return new(false);
        }
        me.PlayerStats.UpdatePlayerStats(update, _balanceService);
        // An empty object counts as no result and keeps the previous LastScore.
        if (json[ServerFields.SCORE_RESULT] is JObject { Count: > 0 } result)
            LastScore = new(result);
        // A comparison with null is false, so a player without a record is not added. With a
        // record of 500, a run of 620 replaces it and one of 480 does not.
        if (leaderboard?.GetRecord(me.ID)?.Score < score)
            leaderboard.SetScore(me.ID, score, update.CharacterID);
        return InventoryResponse.Read(response);
    }

    /// <summary>Ignores rewards that are not in the balance.</summary>
    public void SetReward(uint eventId, EndlessLeaderboardReward reward)
    {
        if (_balanceService.TryGetBalanceData(reward.RewardId, out _))
            Rewards[eventId] = reward;
    }

    /// <summary>Whether there is an event result to show.</summary>
    public bool HasNewResult() => NeedNewResult && Rewards.Values.Any(reward => reward.Positon > 0);

    /// <summary>Returns whether the server granted the reward.</summary>
    public async Task<bool> ClaimReward(uint endlessDataId)
    {
        var response = await _httpService.SendBlocking(
            ServerEndpointGroups.ENDLESSEVENT,
            ServerEndpoints.ENDLESS_EVENT_CLAIM_REWARD,
            new() { [ServerFields.EVENT_ID] = endlessDataId }
        );
        // The entry goes before the event is raised, so listeners already see Rewards without it.
        if (response.Success)
            Rewards.Remove(endlessDataId);
        (response.Success ? _endlessLeaderboardEvents.ClaimRewardSuccess : _endlessLeaderboardEvents.ClaimRewardFailed).Raise(
            endlessDataId
        );
        return response.Success;
    }

    private void UserProgressInited(long userId, JObject progress)
    {
        if (progress[ServerFields.ENDLESS_DATA] is not JObject data)
            return;
        if (data[ServerFields.ENDLESS_RANKS] is JObject ranks)
            LastScore = new(ranks);
        SetRewards(data[ServerFields.ENDLESS_REWARDS]);
    }

    private void SetRewards(JValue rewards)
    {
        // The server's list replaces the old one instead of being merged. If two entries share an
        // event id, the later one stays.
        Rewards.Clear();
        foreach (var data in rewards.AsArray())
        {
            EndlessLeaderboardReward reward = new(data);
            SetReward(reward.EventId, reward);
        }
    }
}
