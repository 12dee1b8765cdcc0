using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Row of a table that the game does not load.</summary>
public class UpgradeData(JObject row) : BalanceData(row);
