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
    /// <summary>Completes the waiting purchase, or tracks the result if it belongs to no purchase of this session.</summary>
    private void SendResultOrEvent(StoreResponse response, JObject data, bool isReplay)
    {
        Logger.Debug("SendResultOrEvent");
        data[STORERESPONSE] = $"{response}";
        if (isReplay || _purchaseCompletionSource?.TrySet(new(response, data)) != true)
            _analyticsService.TrackEvent(PURCHASE_ENDED, new(data, deepCopy: true));
    }

    private PurchaseResult CreateErrorData(string productId, uint bundleId, StoreResponse response)
    {
        var data = CreateAnalyticsData(null, bundleId);
        data[SKU] = productId;
        data[STORERESPONSE] = $"{response}";
        return new(response, data);
    }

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
