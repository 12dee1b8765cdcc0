using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Purchasing;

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

    /// <summary>
    /// Checks the advertised discount of each offer against the prices of its items elsewhere in the store. All prices are converted to
    /// diamonds.
    /// </summary>
    private static IEnumerable<(uint, string)> Discounts(BalanceService balance)
    {
        const double rounding = 1;
        foreach (var bundle in balance.Bundles.Rows.Values)
        {
            if (balance.SpecialOffer[bundle.SpecialOfferId] is not { Discount: > 0 } offer)
                continue;
            var contents = balance.BundleContents.GetDataByReference(bundle.ID) ?? [];
            var worth = contents.Sum(content => content.RewardValue * PriceOf(content.RewardID));
            var saving = 100 * (1 - PriceIn(bundle) / worth);
            // The negated comparison is also true if the saving is NaN, as for a free bundle of worthless items.
            if (!(offer.Discount <= saving + rounding))
                yield return (offer.ID, $"'discount' is {offer.Discount}, but the bundle saves {saving:0} percent");
        }

        // Returns zero for items that are not sold separately.
        double PriceOf(uint item) =>
            item switch
            {
                (uint)CurrencyType.HardCurrency => 1,
                (uint)CurrencyType.SoftCurrency => PriceIn(balance.Bundles.Get((uint)BundleType.SoftCurrencyPack1))
                    / PackSize(BundleType.SoftCurrencyPack1),
                _ when balance.MysteryBoxes.Rows.Values.FirstOrDefault(box => box.Price2Types[0] == item) is { } box => PriceIn(box),
                _ => balance
                    .DailyDeal.Rows.Values.Where(deal => deal.RewardID == item && IsPaid(deal))
                    .Select(deal => PriceIn(deal) / deal.RewardValue)
                    .FirstOrDefault(),
            };

        double PriceIn(BuyableBalanceData row) =>
            row.GetPrice(0)
                .Sum(price =>
                    balance.Currencies.Get(price.Currency) is var currency && currency.IsIAP()
                        ? PriceOfProduct(currency.SKU)
                        : price.Amount * PriceOf(price.Currency)
                );

        // Converts real money at the rate of the second diamond pack, which costs about as much as a typical offer.
        double PriceOfProduct(string sku) =>
            PackSize(BundleType.HardCurrencyPack2) * (double)(TestStore.Prices[sku] / TestStore.Prices["talvo.diamonds.2"]);

        int PackSize(BundleType pack) => balance.BundleContents.GetDataByReference((uint)pack)![0].RewardValue;

        static bool IsPaid(DailyDealData deal) => !deal.IsFree() && !deal.HasPriceCurrency(CurrencyKeys.Video, 0);
    }
}
