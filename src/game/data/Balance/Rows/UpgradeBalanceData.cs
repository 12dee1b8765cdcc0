using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>One level of the item that it belongs to; its price is that of the upgrade.</summary>
public class UpgradeBalanceData(JObject row) : BuyableBalanceData(row)
{
    public int UpgradeLevel { get; } = row["upgradelevel"];
}
