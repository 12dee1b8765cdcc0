using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>What the task points of a day lead to. Of the rows with the same type, each day has another.</summary>
public class DailyTaskRewardData(JObject row) : BalanceData(row)
{
    public uint[] Reward1Types { get; } = row.Ids("refreward1types");
    public int[] Reward1Values { get; } = row.Ints("reward1values");

    /// <summary>The points that it takes.</summary>
    public int Point { get; } = row["point"];
}
