/*
 * Checks that bundles and mystery boxes have contents and that each product for real payments
 * stands for one purchase. Both methods yield the id of the row to look at with the text of the
 * fault.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Content.Balance;

/// <content>What is sold, and what is inside.</content>
internal static partial class BalanceRules
{
    /// <summary>
    /// A box is followed down two steps: it needs draws, and each draw needs rewards. A count range
    /// of 1 to 1 passes, while 2 to 1 fails. RemoveAdsBundle alone may be empty.
    /// </summary>
    private static IEnumerable<(uint, string)> Contents(BalanceService balance) =>
        [
            .. from bundle in balance.Bundles.Rows.Keys
            where bundle != (uint)BundleType.RemoveAdsBundle && balance.BundleContents.GetDataByReference(bundle) == null
            select (bundle, $"needs something inside, in {balance.BundleContents.Name}"),
            .. from box in balance.MysteryBoxes.Rows.Keys
            where balance.MysteryBoxContents.GetDataByReference(box) == null
            select (box, $"needs something inside, in {balance.MysteryBoxContents.Name}"),
            .. from draw in balance.MysteryBoxContents.Rows.Values
            where balance.MysteryBoxReward.GetDataByReference(draw.ID) == null
            select (draw.ID, $"needs something to draw, in {balance.MysteryBoxReward.Name}"),
            .. from draw in balance.MysteryBoxContents.Rows.Values
            where draw.MinCount < 1 || draw.MaxCount < draw.MinCount
            select (draw.ID, "needs a 'mincount' from 1 on and a 'maxcount' that is not below it"),
        ];

    /// <summary>A payment that arrives late finds what it was for by its product alone.</summary>
    private static IEnumerable<(uint, string)> Products(BalanceService balance)
    {
        // Only the first currency of the first price ties a row to a product. The lookup gives an
        // empty group for an unknown key, so a product that nothing uses counts 0 and is reported
        // too.
        var sold = Rows(balance).OfType<BuyableBalanceData>().ToLookup(row => row.Price1Types[0]);
        foreach (var product in balance.Currencies.Rows.Values.Where(currency => currency.IsIAP()))
        {
            // The count includes the product itself, so 2 means a shared SKU, and both owners are
            // reported if both are such products.
            if (product.SKU == "" || balance.Currencies.Rows.Values.Count(other => other.SKU == product.SKU) > 1)
                yield return (product.ID, "needs a 'sku' of its own");
            if (sold[product.ID].Count() != 1)
                yield return (product.ID, $"pays for {sold[product.ID].Count()} things, not for one");
        }
    }
}
