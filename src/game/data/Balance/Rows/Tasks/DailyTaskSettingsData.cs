using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>The number of daily tasks of one type, and the points that each earns.</summary>
public class DailyTaskSettingsData(JObject row) : BalanceData(row)
{
    public int Order { get; } = row["order"];
    public int Count { get; } = row["count"];
    public int Point { get; } = row["point"];
}
