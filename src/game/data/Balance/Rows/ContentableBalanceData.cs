using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A buyable row whose contents are <see cref="ContentBalanceData"/> rows.</summary>
public class ContentableBalanceData(JObject row) : BuyableBalanceData(row);
