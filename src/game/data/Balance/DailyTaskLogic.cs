using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Balance;

/// <summary>
/// Selects a day's tasks from the balance. Client and server do this independently with the same seed, so row order matters.
/// </summary>
public class DailyTaskLogic(IReadOnlyDictionary<uint, DailyTaskData> tasks, IReadOnlyDictionary<uint, DailyTaskSettingsData> taskSettings)
{
    private const int MaxDraws = 100;

    private ILookup<int, DailyTaskData>? _tasksByTypes;

    /// <summary>Tasks with the same order value are alternatives; a day gets only one of them.</summary>
    public List<DailyTaskData> GetDailyTasks(DateTime date)
    {
        if (_tasksByTypes == null)
            SeparateTasksByType();
        var random = SeededRandom.OfDay(date);
        var usedOrders = new HashSet<int>();
        var drawn = new List<DailyTaskData>();
        foreach (var settings in taskSettings.Values)
        {
            var candidates = _tasksByTypes![settings.Type].ToList();
            for (var left = Math.Min(settings.Count, candidates.Count); left > 0; left--)
                drawn.Add(Draw(candidates));
        }
        return drawn;

        DailyTaskData Draw(List<DailyTaskData> candidates)
        {
            var task = candidates[random.Next(candidates.Count)];
            for (var draws = 1; !usedOrders.Add(task.Order) && draws < MaxDraws; draws++)
                task = candidates[random.Next(candidates.Count)];
            return task;
        }
    }

    /// <inheritdoc cref="TaskData.IsMetBy"/>
    public List<DailyTaskData> FilterDailyTasksByConditions(
        IEnumerable<DailyTaskData> tasks,
        JArray conditionReferences,
        uint bossReference
    ) => [.. tasks.Where(task => task.IsMetBy(conditionReferences, bossReference))];

    public List<DailyTaskData> GetDailyTasksByConditions(DateTime date, JArray conditionReferences, uint bossReference) =>
        FilterDailyTasksByConditions(GetDailyTasks(date), conditionReferences, bossReference);

    public void SeparateTasksByType() => _tasksByTypes = tasks.Values.ToLookup(task => task.Type);
}
