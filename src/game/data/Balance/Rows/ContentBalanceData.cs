using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>One thing inside the bundle or box that it belongs to.</summary>
public class ContentBalanceData(JObject row) : BalanceData(row)
{
    public uint RewardID { get; } = row["refreward1"];
    public int RewardValue { get; } = row["rewardamount1"];
}
