using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A collectable puzzle.</summary>
public class CollectionMaterialData(JObject row) : BuyableBalanceData(row);
