using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>An item whose levels are the <see cref="UpgradeBalanceData"/> rows that reference it.</summary>
public class UpgradeableBalanceData(JObject row) : BuyableBalanceData(row);
