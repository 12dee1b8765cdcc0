/*
 * Turns the outcome of a purchase into analytics data and decides who receives it.
 * CreateAnalyticsData describes the product and its bundle as strings, the receipt flow adds its
 * own keys, and SendResultOrEvent passes the finished result to the caller that waits in
 * PurchaseProduct or tracks it as an event.
 */
using System.Globalization;
using Korvat.Definitions;
using Korvat.Json;
using Korvat.MicroTransaction;
using static Korvat.Analytics.AnalyticsEvents;
using static Korvat.Analytics.AnalyticsKeys;

namespace Talvo.Purchasing;

/// <content>The analytics data that accompanies a purchase's result.</content>
public sealed partial class PlatformStore
{
    /// <summary>Completes the waiting purchase, or only tracks the result if it belongs to a different purchase.</summary>
    private void SendResultOrEvent(PurchaseResult result, bool isReplay)
    {
        Logger.Debug("SendResultOrEvent");
        result.PurchaseInfo[STORERESPONSE] = $"{result.Response}";
        // A replay skips TrySet, so it cannot complete a purchase that happens to be waiting.
        // TrySet also yields no true when nobody waits or the completion is already set, and the
        // result is then tracked instead.
        if (isReplay || _purchaseCompletionSource?.TrySet(result) != true)
            _analyticsService.TrackEvent(PURCHASE_ENDED, new(result.PurchaseInfo, deepCopy: true));
    }

    private PurchaseResult CreateErrorData(string productId, uint bundleId, StoreResponse response)
    {
        var data = CreateAnalyticsData(null, bundleId);
        data[SKU] = productId;
        data[STORERESPONSE] = $"{response}";
        return new(response, data);
    }

    /// <summary>
    /// A SKU without a balance row gives bundle id 0.
    /// </summary>
    private JObject CreateAnalyticsData(Product product) =>
        CreateAnalyticsData(product, _balanceService.GetBuyableBalanceDataBySku(product.Id)?.ID ?? 0);

    private JObject CreateAnalyticsData(Product? product, uint bundleId) =>
        new()
        {
            [SKU] = product?.Id ?? "",
            [TRANSACTIONID] = product?.Receipt?.TransactionID ?? "",
            [ISOCURRENCYCODE] = product?.IsoCurrencyCode ?? "",
            [LOCALIZEDPRICE] = (product?.Price ?? 0).ToString(CultureInfo.InvariantCulture),
            [BUNDLEID] = $"{bundleId}",
            [BUNDLENAME] = _balanceService.GetBalanceData(bundleId)?.Desc ?? "",
            [STORESPECIFICID] = product?.Id ?? "",
            [TYPE] = $"{product?.Type}",
        };
}
