using Korvat.Definitions;
using Korvat.Json;

namespace Korvat.MicroTransaction;

/// <param name="PurchaseInfo">Goes with the event that ends the purchase.</param>
public sealed record PurchaseResult(StoreResponse Response, JObject PurchaseInfo);
