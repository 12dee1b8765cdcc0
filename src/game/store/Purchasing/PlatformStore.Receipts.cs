/*
 * Takes a payment from the store's callback to the server's verdict. ProcessPurchase and
 * ContinuePendingPurchases both lead to HandlePendingPurchase, which saves the receipt, and then
 * to HandleReceiptData, which posts it, cleans up the backup and reports the result. The RESUME
 * member marks a receipt as a replay along the whole path: its result is only tracked, and its
 * goods are shown later. Results that are not final leave the receipt in the backup file or in the
 * store, where the next initialization finds it.
 */
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Definitions;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Tutorials;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Purchasing;

/// <content>
/// The receipt flow. A receipt is saved before it is sent and removed only once the server has accepted or rejected it, so a payment
/// survives a crash at any point. The server rejects a receipt that it has already delivered.
/// </content>
public sealed partial class PlatformStore
{
    /// <summary>
    /// Counts all posts of one receipt, the first included; they follow each other without a delay.
    /// </summary>
    private const int MaxValidationAttempts = 5;

    /// <summary>
    /// IsAwaited is evaluated during the callback, before the task can complete the purchase and
    /// PurchaseProduct clears its state. A payment that nobody waits for is handled as a replay.
    /// </summary>
    public void ProcessPurchase(Product product) => TaskRunner.Run(HandlePendingPurchase(product, isReplay: !IsAwaited(product)));

    public void OnPurchaseFailed(Product product, PurchaseFailureReason reason)
    {
        Logger.Warn("OnPurchaseFailed: {0}", reason);
        var response = reason switch
        {
            PurchaseFailureReason.ExistingPurchasePending => StoreResponse.PurchasePending,
            PurchaseFailureReason.ProductUnavailable => StoreResponse.ProductUnavailable,
            PurchaseFailureReason.UserCancelled => StoreResponse.Canceled,
            _ => StoreResponse.Failed,
        };
        // The report reuses the receipt's layout but clears the platform transaction and the
        // store, and carries the reason as its payload. It is neither saved nor repeated, and its
        // response is not read.
        var report = CreateReceiptData(product, response);
        report[PLATFORM_TRANSACTION_ID] = report[STORE] = "";
        report[PAYLOAD] = new JObject { ["FailureReason"] = $"{reason}" };
        TaskRunner.Run(PostReceipt(report));
        var analytics = CreateAnalyticsData(product);
        analytics[AnalyticsKeys.PURCHASEFAILUREREASON] = $"{reason}";
        analytics[AnalyticsKeys.PURCHASEHASHID] = _analyticsService.GetPurchaseHash(keepHash: false);
        SendResultOrEvent(new(response, analytics), isReplay: !IsAwaited(product));
    }

    /// <summary>
    /// PurchasePending, ValidationFailed and Unknown are among the results that are not final. They
    /// keep the receipt, so it is sent again after the next initialization.
    /// </summary>
    private static bool IsFinal(StoreResponse response) =>
        response is StoreResponse.Success or StoreResponse.InvalidReceipt or StoreResponse.UnknownItem or StoreResponse.AlreadyClaimed;

    /// <summary>Replays the purchases that earlier sessions left unfinished, in the backup file or in the store.</summary>
    private async Task ContinuePendingPurchases()
    {
        // The responses carry the goods, and inventory changes are only applied once the player's data has loaded.
        await Wait.Until(ServiceLocator.Get<GameService>().IsInitialized);
        // The list is fixed before the first replay is awaited. A purchase that gets its receipt
        // during the replays below is therefore not taken for an old one.
        var pending = _sdk.Products.Where(product => product is { Receipt: not null, Type: ProductType.Consumable }).ToList();
        List<JObject> saved = [];
        // If the file cannot be accessed, the list stays empty and the store's own pending
        // purchases are still replayed.
        TryBackup(() => saved = _backup.GetSavedPurchases());
        foreach (var receipt in saved)
        {
            // The analytics data is copied out and then removed, because the rest of the object is
            // posted to the server as the receipt.
            var analytics = new JObject(receipt[PurchaseBackup.ExtraDetailsKey].AsObject(), deepCopy: true);
            receipt.Remove(PurchaseBackup.ExtraDetailsKey);
            await HandleReceiptData(AsReplay(receipt), analytics);
        }
        foreach (var product in pending)
        {
            Logger.Debug("{0} hasReceipt!", product.Id);
            await HandlePendingPurchase(product, isReplay: true);
        }
    }

    /// <summary>Confirms the purchase in the store when it is saved, or else when the server has accepted or rejected it.</summary>
    private async Task HandlePendingPurchase(Product product, bool isReplay)
    {
        var receipt = CreateReceiptData(product, StoreResponse.Success);
        var analytics = CreateAnalyticsData(product);
        analytics[AnalyticsKeys.PURCHASEID] = receipt[ID];
        // Saving comes before confirming because the store drops its receipt on confirmation. If
        // saving fails, the store holds the only lasting copy: with a full disk and a result of
        // ValidationFailed, nothing is confirmed, and ContinuePendingPurchases finds the product's
        // receipt next time.
        var isSaved = TryBackup(() => _backup.SavePurchaseData(receipt, analytics));
        if (isSaved)
            _sdk.ConfirmPendingPurchase(product);
        var result = await HandleReceiptData(isReplay ? AsReplay(receipt) : receipt, analytics);
        if (!isSaved && IsFinal(result))
            _sdk.ConfirmPendingPurchase(product);
    }

    /// <summary>
    /// Marks a copy, so the caller's receipt gets neither the RESUME member nor the server's id
    /// that ValidateReceipt writes later.
    /// </summary>
    private static JObject AsReplay(JObject receipt) => new(receipt, deepCopy: true) { [RESUME] = true };

    private async Task<StoreResponse> HandleReceiptData(JObject receiptData, JObject analyticsData)
    {
        Logger.Debug("HandleReceiptData");
        var isReplay = receiptData.ContainsKey(RESUME);
        StoreResponse result;
        try
        {
            // An exception, such as one for a response without content, becomes ValidationFailed.
            // The waiting purchase still gets its result, and the receipt is kept.
            result = await ValidateReceipt(receiptData);
        }
        catch (Exception exception)
        {
            Logger.Error("HandleReceiptData catch");
            Logger.Warn("ValidateReceipt: {0}", exception);
            result = StoreResponse.ValidationFailed;
        }
        Logger.Debug("ValidateReceipt response: {0}", result);
        // A failed removal is harmless to the result: the receipt stays in the file, and the
        // server rejects it at the next replay as already delivered.
        if (IsFinal(result))
            TryBackup(() => _backup.RemoveSavedPurchase(receiptData[PURCHASE_TRANSACTION_ID].AsString()));
        if (!isReplay)
            analyticsData[AnalyticsKeys.PURCHASEHASHID] = _analyticsService.GetPurchaseHash(
                keepHash: result != StoreResponse.ValidationFailed
            );
        // ValidateReceipt has already stored the server's new count at this point, so the first
        // purchase is recognized by 1, not 0.
        if (result == StoreResponse.Success)
            analyticsData[AnalyticsKeys.FIRST_PURCHASE] = $"{_userService.Me.PurchaseCount == 1}";
        SendResultOrEvent(
            new(result, analyticsData, receiptData[ID].AsString(), receiptData[PURCHASE_TRANSACTION_ID].AsString()),
            isReplay
        );
        return result;
    }

    /// <summary>Posts the receipt, and repeats the post while it fails without an error code.</summary>
    private async Task<StoreResponse> ValidateReceipt(JObject parameters)
    {
        // Only a failure without an error code reaches the next round. When all five posts end
        // that way, the result is PurchasePending and the receipt is kept.
        for (var attempt = 0; attempt < MaxValidationAttempts; attempt++)
        {
            var response = await PostReceipt(parameters);
            var json = (response.Content ?? throw new InvalidDataException("The response to the receipt has no content.")).Data.AsObject();
            // The first two cases apply whether or not the response counts as successful. Another
            // error code ends the loop only if the response failed; with a successful response,
            // the verdict is still read below.
            switch ((TalvoServerErrorCode?)json[ERROR_CODE].AsInt())
            {
                case TalvoServerErrorCode.PurchaseAlreadyCompleted or TalvoServerErrorCode.PurchaseAlreadyCompletedBySomeoneElse:
                    return StoreResponse.AlreadyClaimed;
                case TalvoServerErrorCode.InvalidReceipt:
                    return StoreResponse.InvalidReceipt;
                case not null when !response.Success:
                    return StoreResponse.PurchasePending;
            }
            if (response.Success)
            {
                // No caller waits for a replay, so its goods are shown here. The task is not
                // awaited, because it may last until the player is back in the menus.
                if (parameters.ContainsKey(RESUME) && InventoryService.GetHTTPInventoryChanges(response) is { } goods)
                    TaskRunner.Run(ShowLateDelivery(goods));
                // The buy request refers to the receipt by the server's id.
                parameters[ID] = $"{json[ID].AsLong(0)}";
                return ReadVerdict(json);
            }
        }
        return StoreResponse.PurchasePending;
    }

    /// <summary>Updates the special offers, and shows the purchased items once no run or tutorial is in progress.</summary>
    private static async Task ShowLateDelivery(InventoryChanges goods)
    {
        await ServiceLocator.Get<AccountService>().UpdatSpecialOffers();
        var (gui, tutorials) = (ServiceLocator.Get<GUIService>(), ServiceLocator.Get<TutorialService>());
        await Wait.Until(() => gui.IsInMenus && !tutorials.IsRunning);
        await gui.ShowRewardAsync(
            goods.Id,
            goods.GetAllChangedItems(),
            ServiceLocator.Get<LocalizationService>().Localize(LocalizationKeys.LATEDELIVERY)
        );
    }

    private StoreResponse ReadVerdict(JObject json)
    {
        Logger.Debug("ValidateReceipt result: {0}", json.ToJson());
        // Without a verdict the player's data stays untouched, and Unknown keeps the receipt for a
        // later replay.
        if (!json.TryGetValue(VERIFIED, out var verdict))
            return StoreResponse.Unknown;
        var me = _userService.Me;
        // An absent premium member leaves the current status as it is.
        me.IsPremium = json[PREMIUM].AsBool(me.IsPremium);
        if (json.TryGetValue(PURCHASE_AMOUNT, out var count))
            me.PurchaseCount = count;
        return StoreResponseUtils.TryConvert(verdict, out var response) ? response : StoreResponse.Unknown;
    }

    /// <summary>
    /// Sends a copy, so the receipt can be posted again and changed by ValidateReceipt without
    /// affecting a request.
    /// </summary>
    private Task<KorvatWebResponse> PostReceipt(JObject receipt) =>
        _httpService.Send(ServerEndpointGroups.PURCHASE, ServerEndpoints.PURCHASE_UPDATE, new(receipt, deepCopy: true));

    /// <summary>A full or read-only disk must not keep a paid purchase from reaching the server.</summary>
    private static bool TryBackup(Action operation)
    {
        // Exceptions of other types reach the caller. The returned false is what delays the
        // confirmation in HandlePendingPurchase.
        try
        {
            operation();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Logger.Error("The file of unconfirmed purchases cannot be accessed: {0}", exception.Message);
            return false;
        }
    }

    /// <summary>
    /// Both transaction members get the same id, and a product without a receipt gets empty
    /// strings. PURCHASE_TRANSACTION_ID is the key by which the backup finds a saved purchase.
    /// </summary>
    private static JObject CreateReceiptData(Product product, StoreResponse state) =>
        new()
        {
            [ID] = "",
            [SKU] = product.Id,
            [PURCHASE_STATE] = (int)state,
            [PURCHASE_TRANSACTION_ID] = product.Receipt?.TransactionID ?? "",
            [PRICE] = (float)product.Price,
            [CURRENCY] = product.IsoCurrencyCode,
            [PLATFORM_TRANSACTION_ID] = product.Receipt?.TransactionID ?? "",
            [STORE] = product.Receipt?.Store ?? "",
            [PAYLOAD] = product.Receipt?.Payload ?? "",
        };
}
