using Korvat.Json;

namespace Talvo.Balance.Data;

public class DailyDealData(JObject row) : BuyableBalanceData(row)
{
    public uint RewardID { get; } = row["refreward1"];
    public int RewardValue { get; } = row["rewardamount1"];

    /// <summary>No longer offered, but may appear in players' purchase records.</summary>
    public bool Obsolete { get; } = row["obsolete"].AsInt(0) == 1;
}
