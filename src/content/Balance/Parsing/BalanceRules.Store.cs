using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Content.Balance;

/// <content>Rules for store items and their contents.</content>
internal static partial class BalanceRules
{
    private static IEnumerable<(uint, string)> Contents(BalanceService balance) =>
        [
            .. from bundle in balance.Bundles.Rows.Keys
            where bundle != (uint)BundleType.RemoveAdsBundle && balance.BundleContents.GetDataByReference(bundle) == null
            select (bundle, $"needs contents in {balance.BundleContents.Name}"),
            .. from box in balance.MysteryBoxes.Rows.Keys
            where balance.MysteryBoxContents.GetDataByReference(box) == null
            select (box, $"needs contents in {balance.MysteryBoxContents.Name}"),
            .. from draw in balance.MysteryBoxContents.Rows.Values
            where balance.MysteryBoxReward.GetDataByReference(draw.ID) == null
            select (draw.ID, $"needs rewards in {balance.MysteryBoxReward.Name}"),
            .. from draw in balance.MysteryBoxContents.Rows.Values
            where draw.MinCount < 1 || draw.MaxCount < draw.MinCount
            select (draw.ID, "needs a 'mincount' from 1 on and a 'maxcount' that is not below it"),
        ];

    /// <summary>Each store product must pay for exactly one item, because a late payment is matched to its item by SKU alone.</summary>
    private static IEnumerable<(uint, string)> Products(BalanceService balance)
    {
        var sold = Rows(balance).OfType<BuyableBalanceData>().ToLookup(row => row.Price1Types[0]);
        foreach (var product in balance.Currencies.Rows.Values.Where(currency => currency.IsIAP()))
        {
            if (product.SKU == "" || balance.Currencies.Rows.Values.Count(other => other.SKU == product.SKU) > 1)
                yield return (product.ID, "needs a 'sku' of its own");
            if (sold[product.ID].Count() != 1)
                yield return (product.ID, $"pays for {sold[product.ID].Count()} items instead of one");
        }
    }

    /// <summary>The server splits each day into windows of a slot's reset period.</summary>
    private static IEnumerable<(uint, string)> DealSlots(BalanceService balance) =>
        balance.General.ContainsKey(General.DailyDealGroups) && balance.General.ContainsKey(General.DailyDealResetPeriod)
            ? from slot in DailyDealSlot.ReadAll(balance)
            where slot.ResetPeriod <= 0 || TimeSpan.HoursPerDay % slot.ResetPeriod != 0
            select ((uint)General.DailyDealResetPeriod, $"the period of slot {slot.Number} must divide 24 hours")
            : [];
}
