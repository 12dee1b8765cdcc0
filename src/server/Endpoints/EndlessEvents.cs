/*
 * Runs the player's side of the endless event: joining, the leaderboard, reporting scores and
 * claiming results. Joining, the leaderboard and score reports all go through
 * EndlessCompetition.Join, so each has an entry to work on and the client need not call them in a
 * fixed order. The entry holds the best score and the agent that reached it. Results of ended
 * events are kept by event id until claimed, and stay marked afterwards. The private helpers give
 * entries, results and leaderboard rows one shape in all responses.
 */
using Talvo.AdvertisementCallback;
using Talvo.Balance;
using Talvo.Objectives;
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints of the weekly endless event. Leagues are identified by their number (1 to 5), not their id.</summary>
internal static class EndlessEvents
{
    /// <summary>
    /// Results are reported under this one group id.
    /// </summary>
    private const int Group = 1;

    [Endpoint("endless_event/join")]
    public static JObject Join(PlayerRequest request)
    {
        var entry = EndlessCompetition.Join(request);
        return new()
        {
            [EVENT_ID] = entry.Event,
            [LEAGUE_ID] = entry.League,
            [ENDLESS_REWARDS] = DescribeResults(request.Player.Endless),
        };
    }

    [Endpoint("endless_event/leaderboard")]
    public static JObject GetLeaderboard(PlayerRequest request)
    {
        var player = request.Player;
        var entry = EndlessCompetition.Join(request);
        // The rivals' scores are worked out from the player's expected score and the event's
        // progress at this moment, while the player's own row shows the stored score.
        var progress = request.Balance.LiveOpsEndless.Get(entry.Event).GetProgress(request.Now);
        var selectedAgent = player.Selected(AccountSettingsType.SelectedCharacter);
        // The player's row is appended after the rivals, whatever its score; the records are not
        // sorted by score here. Agent 0 means that no run has set the entry's agent yet, so the
        // selected agent is shown instead.
        return new()
        {
            [LEADERBOARD] = new JObject
            {
                [RECORDS] = new JArray(
                    Rival
                        .Of(player.Uid, entry.Event, request.Balance)
                        .Select(rival =>
                            Record(
                                rival.Id,
                                rival.Name,
                                rival.Agent,
                                rival.NameTag,
                                rival.Icon,
                                rival.GetScore(player.Endless.ExpectedScore, progress)
                            )
                        )
                        .Append(
                            Record(
                                player.Uid,
                                request.Game.NameOf(player),
                                entry.Agent == 0 ? selectedAgent : entry.Agent,
                                player.Selected(AccountSettingsType.SelectedNameTag),
                                player.Selected(AccountSettingsType.SelectedIcon),
                                entry.Score
                            )
                        )
                ),
            },
        };
    }

    [Endpoint("endless_event/send_score")]
    public static JObject SendScore(PlayerRequest request)
    {
        var entry = EndlessCompetition.Join(request);
        // A negative score is refused here, unlike in campaign levels, where scores can drop below
        // zero.
        var score = request.NonNegative<float>(SCORE);
        var rewards = RunRewards.Reported(request);
        // Score and agent change together, so the leaderboard shows the agent that made the score.
        // A tie also counts: a first run with score 0 still records its agent, and an equal later
        // score replaces the agent.
        if (score >= entry.Score)
            (entry.Score, entry.Agent) = (score, rewards.Agent);
        // Earnings are given for each reported run, even if it does not beat the stored score.
        rewards.GiveEarnings(InventoryChangeType.EndlessReward);
        rewards.OpenSuitcases();
        Statistics.Add(request.Object(PLAYER_STATS), request);
        Tasks.CountRun(request);
        request.Ledger.Objectives.Add(ObjectiveKeys.PlayFieldTraining);
        TutorialSupport.CompleteAchievement(request.Player, request.Balance);
        var response = new JObject
        {
            [SCORE_RESULT] = DescribeScore(entry),
            [TRANSACTION_LOG_ID] = VideoRewards.OfferForRun(AdvertisementRewardType.SendEndlessEventScore, request),
        };
        // Tasks are written last, after the run and its objectives have been counted, so that the
        // response can reflect them.
        Tasks.WriteTo(response, request);
        return response;
    }

    [Endpoint("endless_event/get_reward")]
    public static JObject ClaimReward(PlayerRequest request)
    {
        // Closing comes first so that an event which ended since the last request can already have
        // its result below.
        EndlessCompetition.CloseEnded(request);
        var endless = request.Player.Endless;
        var id = request.Number<uint>(EVENT_ID);
        if (!endless.Results.TryGetValue(id, out var result))
            throw new TalvoException("The player has no result in this event.", TalvoServerErrorCode.InvalidReward);
        if (result.IsClaimed)
            throw new TalvoException("The reward was already claimed.", TalvoServerErrorCode.RewardAlreadyClaimed);
        // The result is marked instead of removed, so a second claim is reported as already
        // claimed and not as unknown. Marking also comes before the reward is given.
        endless.Results[id] = result with { IsClaimed = true };
        request.Ledger.Give(InventoryChangeType.EndlessReward, result.Reward, result.Amount);
        return new();
    }

    /// <summary>
    /// The endless data sent at start-up. A score is omitted if the balance lacks its event, because the client would fail on it.
    /// </summary>
    public static JObject Describe(EndlessState endless, BalanceService balance)
    {
        var response = new JObject { [ENDLESS_REWARDS] = DescribeResults(endless) };
        // An entry without a positive score has nothing to show, so the previous entry is used.
        // That one can be null, in which case no rank is sent.
        var last = endless.Entry is { Score: > 0 } entry ? entry : endless.LastEntry;
        // Comparing the end dates covers two cases: an event missing from the balance yields null,
        // which does not match, and an event whose id is still there but whose end has moved is
        // left out as well.
        if (last != null && balance.LiveOpsEndless[last.Event]?.EndDate == last.Ends)
            response[ENDLESS_RANKS] = DescribeScore(last);
        return response;
    }

    private static JObject DescribeScore(EndlessEntry entry) =>
        new()
        {
            [EVENT_ID] = entry.Event,
            [LEAGUE_ID] = entry.League,
            [SCORE] = ClientJson.Number(entry.Score),
        };

    /// <summary>
    /// Claimed results are filtered out, so the client is offered only rewards that ClaimReward
    /// would still accept.
    /// </summary>
    private static JArray DescribeResults(EndlessState endless) =>
        new(
            from entry in endless.Results
            let result = entry.Value
            where !result.IsClaimed
            select new JObject
            {
                // The key is the event's id, the same one that ClaimReward looks up.
                [ENDLESS_ID] = entry.Key,
                [LEAGUE_ID] = result.League,
                [REWARD_ID] = result.Reward,
                [REWARD_INDEX] = result.RewardIndex,
                [REWARD_AMOUNT] = result.Amount,
                [PROMOTION] = (int)result.Promotion,
                [POSITION] = result.Position,
                [GROUP_ID] = Group,
            }
        );

    /// <summary>
    /// Rivals and the player share this shape, so a new field must be supplied for both.
    /// </summary>
    private static JObject Record(long id, string name, uint agent, uint nameTag, uint icon, float score) =>
        new()
        {
            [USER_ID] = id,
            [NAME] = name,
            [CHARACTER_ID] = agent,
            [PLAYER_NAMETAG] = nameTag,
            [PLAYER_ICON] = icon,
            [SCORE] = ClientJson.Number(score),
        };
}
