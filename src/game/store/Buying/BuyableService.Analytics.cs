/*
 * Builds the events for buys and upgrades from the balance row, the outcome and the items gained.
 * Both use AddPrice, which writes up to two currencies of one price, and they differ in whether
 * its values go out as numbers or strings. Buys go through TrySendBuyAnalytics, which logs an
 * exception instead of passing it to the caller.
 */
using Korvat.Analytics;
using Korvat.Json;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo;

/// <content>Analytics events of buys and upgrades. They report a row's second price if it has one, whichever was paid.</content>
public abstract partial class BuyableService
{
    protected void SendUpgradeAnalytics(uint upgradeId, bool success)
    {
        var row = _balanceService.GetBalanceData(upgradeId);
        // An id without a balance row still gives an event, with a null name and no price.
        JObject data = new()
        {
            ["Success"] = $"{success}",
            ["UpgradableItemName"] = row?.Desc,
            ["UpgradableItemID"] = $"{upgradeId}",
            ["Reference"] = $"{row?.Reference}",
        };
        // With a second price, its first currency is written as numbers and the next as strings,
        // such as 100 and "100"; with only one price both are numbers.
        if (row is UpgradeBalanceData upgrade and not CharacterSkinLevelData)
            AddPrice(data, upgrade, isNumeric: entry => entry == 0 || !upgrade.HasPrice2());
        _analyticsService.TrackEvent("ItemUpgrade", data);
    }

    /// <param name="inventoryItemsBought">The response's gains by change type, or null.</param>
    private void TrySendBuyAnalytics(BuyableBalanceData data, bool success, JObject? inventoryItemsBought)
    {
        try
        {
            SendBuyAnalytics(data, success, inventoryItemsBought);
        }
        catch (Exception exception)
        {
            Log.Error("Error sending purchase analytics. Exeption info: {0}", exception);
        }
    }

    private void SendBuyAnalytics(BuyableBalanceData row, bool success, JObject? gains)
    {
        JObject data = new()
        {
            ["Success"] = $"{success}",
            ["BuyableName"] = row.Desc,
            ["Reference"] = $"{row.Reference}",
            ["IsFree"] = $"{row.IsFree()}",
            ["Placement"] = row.Placement,
            ["BuyableID"] = $"{row.ID}",
            ["GameDataKind"] = $"{BalanceUtils.GetGameDataKind(row.ID)}",
        };
        AddPrice(data, row, isNumeric: _ => false);
        // Flattens the gains: two change types with two and one items give one array of three.
        // Without gains the key is left out.
        if (gains != null)
            data["InventoryChanges"] = new JArray(gains.Values.SelectMany(items => items.AsArray()).Select(DescribeGain));
        // The check reads with keepHash: true so that the hash stays for the event, which then
        // takes it with keepHash: false. An existing hash is used as it is.
        if (string.IsNullOrEmpty(_analyticsService.GetPurchaseHash(keepHash: true)))
            _analyticsService.GeneratePurchaseHash();
        data[AnalyticsKeys.PURCHASEHASHID] = _analyticsService.GetPurchaseHash(keepHash: false);
        _analyticsService.TrackEvent("StorePurchaseEnded", data);
    }

    /// <param name="isNumeric">Whether the price entry at an index is written as numbers instead of strings.</param>
    private void AddPrice(JObject data, BuyableBalanceData row, Func<int, bool> isNumeric)
    {
        // Entry 0 fills PriceType and entry 1 PriceType2; further currencies are dropped, and an
        // empty price adds no keys.
        foreach (var (index, (currency, amount)) in row.GetPrice(row.HasPrice2() ? 1 : 0).Take(2).Index())
        {
            var suffix = index == 0 ? "" : "2";
            data[$"PriceTypeName{suffix}"] = currency == 0 ? "FREE" : _balanceService.GetBalanceData(currency)?.Desc;
            data[$"PriceType{suffix}"] = isNumeric(index) ? currency : $"{currency}";
            data[$"PriceValue{suffix}"] = isNumeric(index) ? amount : $"{amount}";
        }
    }

    private JObject DescribeGain(JValue item)
    {
        var id = BalanceUtils.GetID(
            item[ServerFields.KIND],
            item[ServerFields.SUB_KIND],
            item[ServerFields.TYPE],
            item[ServerFields.SUB_ID]
        );
        // An id without a balance row still gives an entry, with a null name.
        return new()
        {
            ["ItemName"] = _balanceService.GetBalanceData(id)?.Desc,
            ["ItemID"] = id,
            ["Amount"] = item[ServerFields.AMOUNT],
        };
    }
}
