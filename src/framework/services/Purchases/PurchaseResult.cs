using Korvat.Definitions;
using Korvat.Json;

namespace Korvat.MicroTransaction;

/// <param name="PurchaseInfo">Parameters of the purchase-ended analytics event.</param>
/// <param name="PurchaseId">The server's id of the payment, or empty.</param>
/// <param name="TransactionId">The store's id of the payment, or empty.</param>
public sealed record PurchaseResult(StoreResponse Response, JObject PurchaseInfo, string PurchaseId = "", string TransactionId = "");
