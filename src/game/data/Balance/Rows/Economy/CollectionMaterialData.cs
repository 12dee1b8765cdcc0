using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A puzzle picture.</summary>
public class CollectionMaterialData(JObject row) : BuyableBalanceData(row);
