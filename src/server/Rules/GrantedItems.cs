/*
 * Resolves a buyable row to item and amount pairs, which Give passes to the ledger and other
 * callers can send elsewhere, such as to an inbox.
 */
using Talvo.Balance.Data;

namespace Talvo.Server.Rules;

/// <summary>The items that a buyable row grants.</summary>
internal static class GrantedItems
{
    public static IEnumerable<(uint Item, int Amount)> Of(BuyableBalanceData row) =>
        row switch
        {
            DailyDealData deal => [(deal.RewardID, deal.RewardValue)],
            BundleData or MysteryBoxData or { Reward1Types: [0, ..] } => [(row.ID, 1)],
            _ => row.Reward1Types.Zip(row.Reward1Values),
        };

    public static void Give(BuyableBalanceData row, int times, Ledger ledger)
    {
        // The product is computed as a long and clamped, so a large count cannot wrap to a
        // negative amount.
        foreach (var (item, amount) in Of(row))
            ledger.Give(InventoryChangeType.RewardItems, item, int.CreateSaturating((long)amount * times));
    }
}
