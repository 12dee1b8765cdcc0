/*
 * Grants a bundle, a mystery box or a row whose first reward id is 0 by its own id, and other rows
 * by their reward lists.
 */
using Talvo.Balance.Data;

namespace Talvo.Server.Rules;

/// <summary>Grants the contents of a purchased item.</summary>
internal static class Goods
{
    public static void Give(BuyableBalanceData row, int times, Ledger ledger)
    {
        if (row is BundleData or MysteryBoxData || row.Reward1Types[0] == 0)
            ledger.Give(InventoryChangeType.RewardItems, row.ID, times);
        else
            ledger.Give(InventoryChangeType.RewardItems, row.Reward1Types, row.Reward1Values, times);
    }
}
