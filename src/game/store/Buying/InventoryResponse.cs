using Korvat.Client.Network;
using Talvo.Definitions;

namespace Talvo;

/// <summary>The outcome of a purchase, an upgrade or a submitted run.</summary>
/// <param name="InventoryChanges">Null if the request failed or changed nothing.</param>
/// <param name="TransactionLogId">Identifies the run in the claim of its video bonus; 0 if it has none.</param>
public sealed record InventoryResponse(bool Success, InventoryChanges? InventoryChanges = null, long TransactionLogId = 0)
{
    public static InventoryResponse Read(KorvatWebResponse response) =>
        new(
            response.Success,
            InventoryService.GetHTTPInventoryChanges(response),
            response.GetJson()?[ServerFields.TRANSACTION_LOG_ID].AsLong(0) ?? 0
        );
}
