using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Something buyable that <see cref="ContentBalanceData"/> rows fill.</summary>
public class ContentableBalanceData(JObject row) : BuyableBalanceData(row);
