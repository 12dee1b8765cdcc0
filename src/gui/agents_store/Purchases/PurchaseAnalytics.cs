using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

internal static class PurchaseAnalytics
{
    /// <summary>Reports that a purchase is offered to the player. It creates the hash that the purchase's later events carry.</summary>
    /// <param name="price">The entries of the price that is shown.</param>
    public static void TrackStart(GameDataKind kind, BuyableBalanceData row, (uint Currency, int Amount)[] price)
    {
        var analytics = ServiceLocator.Get<AnalyticsService>();
        JObject data = new() { ["GameDataKind"] = $"{kind}" };
        if (row is DailyDealData deal)
        {
            data["RewardName"] = deal.Desc;
            data["RewardID"] = $"{deal.RewardID}";
            data["RewardValue"] = $"{deal.RewardValue}";
        }
        data["BuyableName"] = row.Desc;
        data["BuyableID"] = $"{row.ID}";
        data["Reference"] = $"{row.Reference}";
        data["Placement"] = row.Placement;
        data["IsFree"] = $"{row.IsFree()}";
        foreach (var ((currency, amount), suffix) in price.Zip(["", "2"]))
        {
            data[$"PriceTypeName{suffix}"] = ServiceLocator.Get<BalanceService>().GetBalanceData(currency)?.Desc;
            data[$"PriceType{suffix}"] = $"{currency}";
            data[$"PriceValue{suffix}"] = $"{amount}";
        }
        data[AnalyticsKeys.PURCHASEHASHID] = analytics.GeneratePurchaseHash();
        analytics.TrackEvent("StorePurchaseStart", data);
    }
}
