/*
 * Carries a purchase from the first check to the server's answer, with subclasses supplying Buy,
 * Upgrade and the hooks. CheckAndBuy runs preconditions, store payment, video and resource check
 * in that order, and each step can end the sequence before PostBuy sends the request. The payment
 * result travels along as a nullable value: null means that the price needs no store payment, and
 * non-null changes how later failures are reported. CheckAndUpgrade is a shorter sequence without
 * preconditions or video.
 */
using Korvat.Definitions;
using Korvat.Json;
using Korvat.Logging;
using Korvat.MicroTransaction;
using Korvat.Utils;
using Talvo.Ads;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <content>The buy and upgrade sequences, including their popups.</content>
public abstract partial class BuyableService
{
    /// <summary>Takes the payment and sends the purchase. Succeeds if the server confirmed it.</summary>
    /// <param name="priceIndex">0 for the first price, 1 for the second.</param>
    public virtual async Task<InventoryResponse> CheckAndBuy(BuyableBalanceData data, int priceIndex, int amount, bool needRewardPopup)
    {
        // Taken before any waiting, since payment and video can outlast a time window.
        // DailyDealService sends this time so that a deal that ended meanwhile is still sold.
        var purchaseStartTime = _timeService.GetServerTime();
        if (!await CheckPreconditions(data.ID))
            return new(false);
        // Declared outside the try so that the catch block can tell whether a payment had been
        // completed.
        PurchaseResult? payment = null;
        try
        {
            payment = await PurchaseIAP(data, priceIndex);
            // Null does not match this pattern, so a price without store payment continues.
            // PurchaseIAP has already shown the message for any other response.
            if (payment is { Response: not StoreResponse.Success })
                return new(false);
            // The operators short-circuit: a failed video skips the resource check, and nothing is
            // sent to the server unless both succeed.
            return await ShowVideo(data, priceIndex) && await CheckResources(data, priceIndex, amount)
                ? await PostBuy(data, priceIndex, purchaseStartTime, amount, needRewardPopup, payment)
                : new(false);
        }
        catch (Exception exception)
        {
            Log.Error("Error during purchasing: {0}", exception);
            // A non-null payment has succeeded here, because other responses returned earlier. The
            // player is then told that delivery is pending, not that the purchase failed.
            await (payment != null ? ShowLateDelivery(data) : _guiService.PopupClientError(TalvoClientError.PurchaseError));
            return new(false);
        }
    }

    public async Task<InventoryResponse> CheckAndUpgrade(BuyableBalanceData data, int priceIndex)
    {
        if (await PurchaseIAP(data, priceIndex) is { Response: not StoreResponse.Success })
            return new(false);
        if (!_userService.Me.Inventory.HasEnoughResource(data, priceIndex, 1))
        {
            // Unlike CheckResources, this does not check again after the popup, so the player has
            // to start the upgrade anew even after buying the missing currency.
            await _guiService.ShowNotEnoughMoneyOrBuyMore(data, priceIndex, 1);
            return new(false);
        }
        var response = await _guiService.WithWaitingPopup(() => Upgrade(data, priceIndex));
        if (!response.Success)
            await _guiService.PopupResponseError(response, null, needCloseButton: true);
        return InventoryResponse.Read(response);
    }

    /// <summary>
    /// Runs before any payment. An override that returns false must show its own message, because
    /// CheckAndBuy ends silently. DailyDealService also records here the slot that its Buy reads.
    /// </summary>
    protected virtual Task<bool> CheckPreconditions(uint buyableReference) => Task.FromResult(true);

    /// <summary>Called when the player has paid for a row whose items arrive only at the next start.</summary>
    protected virtual void OnDeliveryDelayed(BuyableBalanceData data) { }

    /// <summary>The ad placement of a row's video price.</summary>
    protected virtual string GetPlacement(uint id) =>
        _balanceService.GetBalanceData(id) is BundleData { Placement: not "" and var placement }
            ? placement
            : AdPlacements.DEFAULT_PLACEMENT;

    /// <summary>Starts a payment in the platform's store, and shows a message if it fails. Returns null if the price needs none.</summary>
    private async Task<PurchaseResult?> PurchaseIAP(BuyableBalanceData data, int priceIndex)
    {
        var currencyId = data.GetPriceCurrency(CurrencyKeys.IAP, priceIndex);
        // Zero means that this price is not paid in the platform's store.
        if (currencyId == 0)
            return null;
        var sku = _balanceService.Currencies.Get(currencyId).SKU;
        var payment = await _guiService.WithWaitingPopup(() => _microTransactionService.Purchase(sku, data.ID));
        // Both responses are treated as a purchase that may still arrive, so the delivery hook
        // runs. The caller nevertheless stops, as the response is not Success.
        if (payment.Response is StoreResponse.PurchasePending or StoreResponse.ValidationFailed)
            await ShowLateDelivery(data);
        else if (payment.Response != StoreResponse.Success)
            await _guiService.HandleStoreResponseError(payment.Response);
        return payment;
    }

    private Task ShowLateDelivery(BuyableBalanceData data)
    {
        // The hook runs before the message opens, so SpecialOfferService has already counted the
        // purchase while the player reads it.
        OnDeliveryDelayed(data);
        return _guiService.HandleStoreResponseError(StoreResponse.PurchasePending);
    }

    /// <summary>
    /// A price without video passes at once. Otherwise the connection is tested first, and only a
    /// fully successful ad counts.
    /// </summary>
    private async Task<bool> ShowVideo(BuyableBalanceData data, int priceIndex) =>
        !data.HasPriceCurrency(CurrencyKeys.Video, priceIndex)
        || await _guiService.WithWaitingPopup(async () =>
            await _connectionChecker.IsConnected()
            && await new TalvoAdProvider().ShowAd(AdType.Rewarded, GetPlacement(data.ID)) == AdState.Success
        );

    /// <summary>Lets the player buy missing currency before giving up.</summary>
    private async Task<bool> CheckResources(BuyableBalanceData data, int priceIndex, int amount)
    {
        if (_userService.Me.Inventory.HasEnoughResource(data, priceIndex, amount))
            return true;
        await _guiService.ShowNotEnoughMoneyOrBuyMore(data, priceIndex, amount);
        // Checked again because the player may have bought the missing currency in the popup.
        return _userService.Me.Inventory.HasEnoughResource(data, priceIndex, amount);
    }

    private async Task<InventoryResponse> PostBuy(
        BuyableBalanceData data,
        int priceIndex,
        DateTime purchaseStartTime,
        int amount,
        bool needRewardPopup,
        PurchaseResult? payment
    )
    {
        var response = await _guiService.WithWaitingPopup(() => Buy(data, priceIndex, purchaseStartTime, amount, payment));
        var outcome = InventoryResponse.Read(response);
        // Not awaited, because the purchase is already complete while the reward popup is open.
        if (needRewardPopup && outcome.InventoryChanges is { } changes)
            TaskRunner.Run(InventoryItemsBought(changes));
        // After a store payment, a rejected request is reported as late delivery. Without one, the
        // player sees the server's reason with FailureTextId.
        if (!response.Success)
            await (payment != null ? ShowLateDelivery(data) : response.ShowFailure(FailureTextId));
        // MicroTransactionService reports purchases with real money.
        if (payment == null)
            TrySendBuyAnalytics(data, response.Success, response.GetJson()?[ServerFields.INVENTORY_REWARDS] as JObject);
        return outcome;
    }

    private Task InventoryItemsBought(InventoryChanges changes) =>
        _guiService.ShowRewardAsync(changes.Id, changes.GetAllChangedItems(), forceShowPopup: false);
}
