/*
 * Tracks daily tasks and achievements and pays out their rewards. Progress arrives in two ways:
 * CountRun takes the scores that the client reports for a run, and CountTally takes the objectives
 * that the server itself collected in the request's ledger. Claiming a daily task earns points,
 * and ClaimPoints turns reached point totals into items. The state is in the player's TaskDay and
 * Achievements, while the day's task list is worked out from the date. StartDay has to run first
 * on a new day, because the other methods use TaskDay without checking its date.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for daily tasks, task point rewards and achievements.</summary>
internal static class Tasks
{
    /// <summary>
    /// Replaces the tasks of an earlier day. Rewards that its finished tasks have earned arrive by letter if the player has not claimed them.
    /// </summary>
    public static void StartDay(PlayerRequest request)
    {
        var (player, balance, day) = (request.Player, request.Balance, request.Player.TaskDay);
        if (day.Date == request.Now.Date)
            return;
        // Counts finished tasks even if the player never claimed them, unlike ClaimPoints. The old
        // day's list is worked out again from its date.
        var points = TasksOf(day.Date, request).Distinct().Where(day.Tasks.IsFinished).Sum(task => balance.GetDailyTaskPointByID(task.ID));
        // With 60 points earned, rewards at 20, 40 and 80, and the one at 20 already claimed, only
        // the reward at 40 is sent.
        player.Inbox.SendUnclaimed(
            request.Now,
            from reward in balance.GetDailyTaskRewards(day.Date)
            where reward.Point <= points && !day.ClaimedPoints.Contains(reward.Point)
            from item in reward.Reward1Types.Zip(reward.Reward1Values)
            select item
        );
        // A new object clears the task progress and the claimed points together, so this must come
        // after the old day's rewards are sent.
        player.TaskDay = new() { Date = request.Now.Date };
    }

    [Endpoint("obj/claim_daily_task")]
    public static JObject ClaimTask(PlayerRequest request)
    {
        var id = request.Number<uint>(ID);
        // Looking only in today's list rejects tasks of other days, even if their ID exists in the
        // balance.
        var task =
            TasksOf(request.Now, request).FirstOrDefault(task => task.ID == id)
            ?? throw new TalvoException("The task is not one of today's tasks.", TalvoServerErrorCode.InvalidTaskId);
        request.Player.TaskDay.Tasks.Claim(task);
        // No items are given here; the points count towards the rewards of ClaimPoints.
        return new() { [TASK_POINT] = request.Balance.GetDailyTaskPointByID(id) };
    }

    [Endpoint("obj/claim_daily_task_reward")]
    public static JObject ClaimPoints(PlayerRequest request)
    {
        var day = request.Player.TaskDay;
        var points = request.Number<int>(TASK_POINT);
        var reward =
            request.Balance.GetDailyTaskRewardByPoint(points, request.Now)
            ?? throw new TalvoException("There is no reward for these points.", TalvoServerErrorCode.InvalidReward);
        // Only claimed tasks count. Points are a threshold and are not spent: a player with 60 can
        // claim the rewards at 20, 40 and 60.
        if (day.Tasks.Claimed.Sum(request.Balance.GetDailyTaskPointByID) < points)
            throw new TalvoException("The player has too few points.", TalvoServerErrorCode.NotEnoughScore);
        // Add returns false if the points are already in the set, so one call both checks and
        // records the claim. It comes after the other checks so that a refused request does not
        // use up the reward.
        if (!day.ClaimedPoints.Add(points))
            throw new TalvoException("The reward was already claimed.", TalvoServerErrorCode.RewardAlreadyClaimed);
        request.Ledger.Give(InventoryChangeType.DailyTaskReward, reward.Reward1Types, reward.Reward1Values);
        return new();
    }

    [Endpoint("obj/claim_achievement")]
    public static JObject ClaimAchievement(PlayerRequest request)
    {
        var achievement =
            request.Balance.Achievement[request.Number<uint>(ID)]
            ?? throw new TalvoException("There is no such achievement.", TalvoServerErrorCode.InvalidReward);
        request.Player.Achievements.Claim(achievement);
        request.Ledger.Give(InventoryChangeType.ClaimAchivementReward, achievement.Reward1Types, achievement.Reward1Values);
        return new();
    }

    /// <summary>Ignores unknown tasks, since a run that began yesterday may report yesterday's tasks.</summary>
    public static void CountRun(PlayerRequest request)
    {
        // ToDictionary throws on a repeated key, so tasks that are listed twice are reduced to one
        // first.
        var tasks = TasksOf(request.Now, request).DistinctBy(task => task.ID).ToDictionary(task => task.ID);
        Count(DAILY_TASKS, tasks, request.Player.TaskDay.Tasks, request);
        Count(ACHIEVEMENTS, request.Balance.Achievement.Rows, request.Player.Achievements, request);
    }

    /// <summary>Counts the request's objectives outside runs. If a task advances, the response gets the updated lists.</summary>
    public static void CountTally(JObject response, PlayerRequest request)
    {
        var tally = request.Ledger.Objectives;
        var tasks = TasksOf(request.Now, request).Distinct().Where(task => tally[task.Objective] > 0).ToList();
        var achievements = request.Balance.Achievement.Rows.Values.Where(row => tally[row.Objective] > 0).ToList();
        // Each matching task gets the whole tally: 3 opened boxes add 3 to every task with that
        // objective.
        tasks.ForEach(task => request.Player.TaskDay.Tasks.Count(task, tally[task.Objective]));
        achievements.ForEach(row => request.Player.Achievements.Count(row, tally[row.Objective]));
        // If nothing matched, the response stays as the endpoint built it.
        if (tasks.Count + achievements.Count > 0)
            WriteTo(response, request);
    }

    /// <summary>Always writes the complete lists, because the client rebuilds its own from them.</summary>
    public static void WriteTo(JObject response, PlayerRequest request)
    {
        var day = request.Player.TaskDay;
        var tasks = day.Tasks.Describe();
        // The claimed points go inside the daily tasks object, next to what Describe wrote, not at
        // the top level of the response.
        tasks[TASK_REWARDS_CLAIMED] = new JArray(day.ClaimedPoints.Select(points => new JObject { [TASK_POINT] = points }));
        response[DAILY_TASKS] = tasks;
        response[ACHIEVEMENTS] = request.Player.Achievements.Describe();
    }

    private static List<DailyTaskData> TasksOf(DateTime day, PlayerRequest request) =>
        new DailyTaskLogic(request.Balance.DailyTask.Rows, request.Balance.DailyTaskSettings.Rows).GetDailyTasks(day);

    /// <summary>
    /// Serves both daily tasks and achievements. Entries whose ID is not among the known tasks are
    /// skipped without an error, and the rest still count.
    /// </summary>
    private static void Count<T>(string key, IReadOnlyDictionary<uint, T> known, TaskProgress progress, PlayerRequest request)
        where T : TaskData
    {
        foreach (var entry in request.Objects(key))
            if (known.TryGetValue(entry.Number<uint>(ID), out var task))
                progress.Count(task, entry.NonNegative<int>(SCORE));
    }
}
