using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A reward for a day's task points. Each day uses one of the rows of each type.</summary>
public class DailyTaskRewardData(JObject row) : BalanceData(row)
{
    public uint[] Reward1Types { get; } = row.Ids("refreward1types");
    public int[] Reward1Values { get; } = row.Ints("reward1values");

    /// <summary>The task points required.</summary>
    public int Point { get; } = row["point"];
}
