using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>One upgrade level of the referenced item, with the price of that upgrade.</summary>
public class UpgradeBalanceData(JObject row) : BuyableBalanceData(row)
{
    public int UpgradeLevel { get; } = row["upgradelevel"];
}
