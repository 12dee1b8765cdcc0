using Talvo.Objectives;
using Talvo.Server.Play;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Runs of campaigns and spy missions.</summary>
internal static class Episodes
{
    [Endpoint("episode/complete_level")]
    public static JObject CompleteLevel(PlayerRequest request)
    {
        var player = request.Player;
        var episode = request.Row(EPISODE, request.Balance.Episodes);
        var level = request.Row(LEVEL, request.Balance.Levels);
        var difficulty = request.Member<LevelDifficulty>(DIFFICULTY);
        var report = request.Object(PLAYER_STATS);
        var rewards = new RunRewards(request);
        // Crashes cost action score, so this one may be below 0.
        var (score1, score2) = (request.Number<float>(OBJECTIVE_SCORE), request.Number<float>(OBJECTIVE_SCORE_2));

        var progress = player.ProgressOf(episode.ID, level.ID);
        var best = progress[difficulty];
        var stars = CountStars(level.GetObjectives(difficulty), score1, score2);
        rewards.GiveEarnings(InventoryChangeType.LevelReward);
        if (stars > 0 && best.Stars == 0)
            rewards.GiveFirstReward(level, difficulty);
        if (stars > 0 && report.Measure<float>(PlayerStatFields.RUNLENGTH) >= level.DropChanceMinTime)
            rewards.RollDrop(level, difficulty);
        rewards.OpenSuitcases();

        best.Improve(score1, score2, stars, rewards.Coins, rewards.ExperienceScore);
        Statistics.Add(report, request);
        return new()
        {
            [PROGRESS] = new JArray { Progress.DescribeLevel(episode.ID, level.ID, progress) },
            [TRANSACTION_LOG_ID] = ++player.LastRun,
        };
    }

    /// <summary>A column of the grid is a star: the scores must reach all its targets.</summary>
    private static int CountStars(Objective?[,] targets, params float[] scores)
    {
        var stars = 0;
        for (var star = 0; star < targets.GetLength(1); star++)
        {
            var column = scores
                .Select((score, row) => (Score: score, Target: targets[row, star]?.GetFullValue() ?? 0))
                .Where(cell => cell.Target > 0)
                .ToList();
            if (column.Count > 0 && column.All(cell => cell.Score >= cell.Target))
                stars++;
        }
        return stars;
    }
}
