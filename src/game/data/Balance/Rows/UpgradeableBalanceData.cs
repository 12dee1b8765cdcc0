using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>An item with levels, which are <see cref="UpgradeBalanceData"/> rows that belong to it.</summary>
public class UpgradeableBalanceData(JObject row) : BuyableBalanceData(row);
