using Korvat.Definitions;
using Korvat.Json;

namespace Korvat.MicroTransaction;

/// <param name="PurchaseInfo">Parameters of the purchase-ended analytics event.</param>
public sealed record PurchaseResult(StoreResponse Response, JObject PurchaseInfo);
