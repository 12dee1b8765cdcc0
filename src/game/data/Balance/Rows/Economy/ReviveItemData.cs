using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>The price of a revive; the nth row prices the nth revive of a run.</summary>
public class ReviveItemData(JObject row) : BuyableBalanceData(row);
