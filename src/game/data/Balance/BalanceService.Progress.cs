using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Balance;

/// <content>Lookups for experience, achievements and daily tasks.</content>
public partial class BalanceService
{
    public int GetXPByScore(int score) => (int)(score * (General[Definitions.General.XP].Value / 100));

    /// <summary>Returns the level reached with this experience, or null if the table is empty.</summary>
    public XPSystemData? GetXPSystemData(int xp) => LastReached(xp, row => row.XP);

    /// <inheritdoc cref="GetXPSystemData"/>
    public XPSystemData? GetXpSystemDataByLevel(int level) => LastReached(level, row => row.Level);

    /// <summary>Returns the achievements that a run with these conditions counts for.</summary>
    public List<AchievementData> GetAchievementsByConditions(JArray conditionReferences, uint bossReference) =>
        [.. Achievement.Rows.Values.Where(row => row.IsMetBy(conditionReferences, bossReference))];

    public int GetDailyTaskPoint(DailyTaskData task) => DailyTaskSettings.Get(task.Reference).Point;

    public int GetDailyTaskPointByID(uint dailyTaskId) =>
        DailyTaskSettings.Rows.Values.FirstOrDefault(row => row.Type == BalanceUtils.GetType(dailyTaskId))?.Point ?? 0;

    /// <summary>Returns one reward of each type, the same for all players on a given day.</summary>
    public List<DailyTaskRewardData> GetDailyTaskRewards(DateTime date)
    {
        var random = SeededRandom.OfDay(date);
        return [.. DailyTaskReward.Rows.Values.GroupBy(row => row.Type).Select(rows => rows.ElementAt(random.Next(rows.Count())))];
    }

    public DailyTaskRewardData? GetDailyTaskRewardByPoint(int point, DateTime date) =>
        GetDailyTaskRewards(date).Find(row => row.Point == point);

    /// <summary>Values below the second level's threshold map to the first level.</summary>
    private XPSystemData? LastReached(int value, Func<XPSystemData, int> start)
    {
        var levels = XPSystem.SortedData;
        for (var i = 1; i < levels.Count; i++)
            if (value < start(levels[i]))
                return levels[i - 1];
        return XPSystem.GetLast();
    }
}
