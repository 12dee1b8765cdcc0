using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>The price of one more revive in a run; the first row is that of the first.</summary>
public class ReviveItemData(JObject row) : BuyableBalanceData(row);
