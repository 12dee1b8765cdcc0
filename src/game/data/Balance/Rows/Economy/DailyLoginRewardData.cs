using Korvat.Json;

namespace Talvo.Balance.Data;

public class DailyLoginRewardData(JObject row) : BalanceData(row)
{
    public string Name { get; } = row["name"];

    /// <summary>The item that the player gets, <see cref="IntValue"/> times.</summary>
    public uint Ref => Reference;
    public int IntValue { get; } = row["intvalue"];

    /// <summary>Counted from the first login of the streak.</summary>
    public int Day => SubID;
}
