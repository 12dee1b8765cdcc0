using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>How many tasks of a type a day has, and what each earns.</summary>
public class DailyTaskSettingsData(JObject row) : BalanceData(row)
{
    public int Order { get; } = row["order"];
    public int Count { get; } = row["count"];
    public int Point { get; } = row["point"];
}
