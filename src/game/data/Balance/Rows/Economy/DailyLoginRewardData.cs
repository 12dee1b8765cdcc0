using Korvat.Json;

namespace Talvo.Balance.Data;

public class DailyLoginRewardData(JObject row) : BalanceData(row)
{
    public string Name { get; } = row["name"];

    /// <summary>The rewarded item; <see cref="IntValue"/> is its amount.</summary>
    public uint Ref => Reference;
    public int IntValue { get; } = row["intvalue"];

    /// <summary>Day of the login streak, from 1.</summary>
    public int Day => SubID;
}
