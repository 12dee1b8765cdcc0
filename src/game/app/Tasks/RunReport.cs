using Korvat.Core;
using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo;

/// <summary>Builds the fields that levels and endless runs have in common when they are submitted.</summary>
internal static class RunReport
{
    /// <summary>Adds the progress of tasks and achievements, and the collected suitcases.</summary>
    public static void AddTo(JObject body, GmBase gameMode, ObjectiveStats stats)
    {
        foreach (var (key, value) in ServiceLocator.Get<AchievementService>().GetFilteredAchievements(gameMode, stats))
            body[key] = value;
        foreach (var (key, value) in ServiceLocator.Get<DailyTaskService>().GetFilteredDailyTasks(gameMode, stats))
            body[key] = value;
        if (gameMode.ItemDrop is { IsPickedUp: true } suitcases)
            body[ServerFields.BOX_INDEXES] = suitcases.GetPickedUpIndexes();
    }

    /// <summary>Lists the run's value for each task's objective.</summary>
    public static JArray ScoresOf(IEnumerable<TaskData> tasks, ObjectiveStats stats) =>
        ToJson(tasks.Select(task => (task.ID, stats.GetFullValue(new((ObjectiveKeys)task.Objective)))));

    /// <summary>Lists the run's value for each objective id.</summary>
    public static JArray ScoresOf(ObjectiveStats stats) => ToJson(stats.Select(entry => (entry.Key.ID, entry.Value.GetFullValue())));

    private static JArray ToJson(IEnumerable<(uint Id, float Score)> scores) =>
        new(
            scores
                .Where(entry => entry.Score > 0)
                .DistinctBy(entry => entry.Id)
                .Select(entry => new JObject { [ServerFields.ID] = entry.Id, [ServerFields.SCORE] = (int)entry.Score })
        );
}
