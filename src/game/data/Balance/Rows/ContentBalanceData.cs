using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>One entry of the referenced bundle or box.</summary>
public class ContentBalanceData(JObject row) : BalanceData(row)
{
    public uint RewardID { get; } = row["refreward1"];
    public int RewardValue { get; } = row["rewardamount1"];
}
