/*
 * Settles campaign and spy mission runs, whether played or simulated, and pays the star rewards of
 * episodes. For a played run, the reported scores are turned into stars, the stars decide which
 * rewards are due, and only then is the stored best result improved. An auto run takes no report:
 * it scales the stored best result by a random share and leaves that result unchanged. Star
 * rewards depend on the stars the player has in the episode and on an index of the next unclaimed
 * reward.
 */
using Talvo.AdvertisementCallback;
using Talvo.Objectives;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for campaign and spy mission runs.</summary>
internal static class Episodes
{
    /// <summary>
    /// The stars needed in the normal difficulty before a level can be auto-run.
    /// </summary>
    private const int AllStars = 3;

    [Endpoint("episode/complete_level")]
    public static JObject CompleteLevel(PlayerRequest request)
    {
        var player = request.Player;
        var episode = request.Row(EPISODE, request.Balance.Episodes);
        var level = request.Row(LEVEL, request.Balance.Levels);
        var difficulty = request.EnumValue<LevelDifficulty>(DIFFICULTY);
        var report = request.Object(PLAYER_STATS);
        var rewards = RunRewards.Reported(request);
        // A score can be negative, because crashes cost action score.
        var (score1, score2) = (request.Number<float>(OBJECTIVE_SCORE), request.Number<float>(OBJECTIVE_SCORE_2));

        var progress = player.ProgressOf(episode.ID, level.ID);
        // This is the stored result itself, not a fresh one: Improve below changes it, so its old
        // stars must be read before that call.
        var best = progress[difficulty];
        var stars = CountStars(level.GetObjectives(difficulty), score1, score2);
        rewards.GiveEarnings(InventoryChangeType.LevelReward);
        // The first reward is due once per difficulty, when the stored result has no star yet and
        // this run earns one.
        if (stars > 0 && best.Stars == 0)
            rewards.GiveFirstReward(level, difficulty);
        // A drop needs at least one star and a minimum run length, so a run that is ended early
        // cannot earn it.
        if (stars > 0 && report.NonNegative<float>(PlayerStatFields.RUNLENGTH) >= level.DropChanceMinTime)
            rewards.RollDrop(level, difficulty, InventoryChangeType.DropChance);
        rewards.OpenSuitcases();

        // Must follow the first-reward check: once the new stars are stored, the check would no
        // longer see zero.
        best.Improve(score1, score2, stars, rewards.Coins, rewards.ExperienceScore);
        Statistics.Add(report, request);
        Tasks.CountRun(request);
        request.Ledger.Objectives.Add(episode.IsStory() ? ObjectiveKeys.PlayStory : ObjectiveKeys.PlayEpisode);
        var response = new JObject
        {
            [PROGRESS] = new JArray { Progress.DescribeLevel(episode.ID, level.ID, progress) },
            [TRANSACTION_LOG_ID] = VideoRewards.OfferForRun(AdvertisementRewardType.CompleteLevel, request),
        };
        Tasks.WriteTo(response, request);
        return response;
    }

    /// <summary>Simulates a run that earns a random share of the player's best result.</summary>
    [Endpoint("episode/ar")]
    public static JObject AutoRun(PlayerRequest request)
    {
        var balance = request.Balance;
        var level = request.Row(LEVEL_ID, balance.Levels);
        var difficulty = request.EnumValue<LevelDifficulty>(DIFFICULTY);
        var progress = request.Player.ProgressOf(request.Row(EPISODE_ID, balance.Episodes).ID, level.ID);
        // The normal difficulty is checked even if a hard run is requested. The check precedes the
        // charge, so a refused run costs nothing.
        if (progress.Normal.Stars < AllStars)
            throw new TalvoException("The player lacks stars in this level.", TalvoServerErrorCode.NotEnoughStars);
        request.Ledger.Take(balance.GetAutoRunCurrencyId, 1);
        request.Ledger.Objectives.Add(ObjectiveKeys.PlayAutoRun);

        // A difficulty with neither coins nor experience on record would give an empty run, so the
        // normal result stands in for it.
        var best = progress[difficulty] is { Coins: 0, ExperienceScore: 0 } ? progress.Normal : progress[difficulty];
        // A level restricted to one agent is run with that agent; a restriction of 0 means none,
        // and the selected agent is used.
        var rewards = new RunRewards(
            request,
            level.CharacterRestrictionReference is not 0 and var required
                ? required
                : request.Player.Selected(AccountSettingsType.SelectedCharacter),
            Share(best.Coins, General.AutorunMinCurrencyPercent, General.AutorunMaxCurrencyPercent),
            Share(best.ExperienceScore, General.AutorunMinScorePercent, General.AutorunMaxScorePercent)
        );
        rewards.GiveEarnings(InventoryChangeType.LevelReward);
        rewards.RollDrop(level, difficulty, InventoryChangeType.LevelReward);
        return new() { [AUTORUN] = true };

        int Share(int full, General least, General most)
        {
            var (from, to) = (balance.General[least].Value, balance.General[most].Value);
            // The bounds are percentages. With a best of 200, bounds of 50 and 80 and a draw of
            // 0.5, the share is 65 percent, or 130. The cast drops any fraction.
            return (int)(full * (from + request.Game.Random.NextSingle() * (to - from)) / 100);
        }
    }

    /// <summary>An episode's star rewards must be claimed in order.</summary>
    [Endpoint("episode/claim_reward")]
    public static JObject ClaimReward(PlayerRequest request)
    {
        var player = request.Player;
        var episode = request.Row(EPISODE, request.Balance.Episodes);
        var reward = request.Number<int>(REWARD_INDEX);
        // Holds the index of the next unclaimed reward, 0 if none was claimed. A lower index was
        // claimed before; a negative or later one is invalid.
        var next = player.EpisodeRewards.GetValueOrDefault(episode.ID);
        if (reward >= 0 && reward < next)
            throw new TalvoException("The reward was already claimed.", TalvoServerErrorCode.RewardAlreadyClaimed);
        // Once all rewards are claimed, the next index equals the length, so the second condition
        // stops it before the array is read.
        if (reward != next || reward >= episode.Stars.Length)
            throw new TalvoException("There is no such reward now.", TalvoServerErrorCode.InvalidReward);
        if (player.StarsIn(episode) < episode.Stars[reward])
            throw new TalvoException("The player has too few stars.", TalvoServerErrorCode.NotEnoughScore);

        // Moves on to the next index before giving the reward, which keeps the claims in order.
        player.EpisodeRewards[episode.ID] = reward + 1;
        request.Ledger.Give(InventoryChangeType.ClaimEpisodeReward, episode.Rewards[reward], episode.RewardAmounts[reward]);
        return new();
    }

    /// <summary>Each column of the grid is one star, earned when the scores reach all of its targets.</summary>
    private static int CountStars(Objective?[,] targets, params float[] scores)
    {
        var stars = 0;
        for (var star = 0; star < targets.GetLength(1); star++)
        {
            // Each score belongs to the row of the same position, so the grid needs a row for each
            // score passed. Missing targets and those of 0 or less are ignored: with targets 100
            // and none, a first score of 120 earns the star whatever the second is.
            var column = scores
                .Select((score, row) => (Score: score, Target: targets[row, star]?.GetFullValue() ?? 0))
                .Where(cell => cell.Target > 0)
                .ToList();
            // All is true for an empty list, so without the count a column lacking targets would
            // give a free star. Columns are judged separately; a later star does not require the
            // earlier ones.
            if (column.Count > 0 && column.All(cell => cell.Score >= cell.Target))
                stars++;
        }
        return stars;
    }
}
