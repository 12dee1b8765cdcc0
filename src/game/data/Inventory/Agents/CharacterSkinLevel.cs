/*
 * Presents the balance row of one rank as something to buy, passing price and reward queries
 * straight to the row.
 */
using Talvo.Balance.Data;

namespace Talvo.Player;

/// <summary>A rank of an agent. Buying the first rank unlocks the agent.</summary>
public class CharacterSkinLevel(UpgradeBalanceData balanceReference) : IBuyableInventoryItem
{
    public UpgradeBalanceData BalanceReference { get; } = balanceReference;
    /// <summary>
    /// Implemented explicitly because the interface asks for BuyableBalanceData, while users of the
    /// class get the more specific UpgradeBalanceData.
    /// </summary>
    BuyableBalanceData IBuyableInventoryItem.BalanceReference => BalanceReference;
    public int[] PriceValues => BalanceReference.Price1Values;
    public uint[] PriceTypes => BalanceReference.Price1Types;
    public int[] RewardValues => BalanceReference.Reward1Values;
    public uint[] RewardTypes => BalanceReference.Reward1Types;

    public int GetRewardValue(uint currencyId, int priceIndex) => BalanceReference.GetRewardValue(currencyId, priceIndex);

    public int GetPricevalue(uint currencyId, int priceIndex) => BalanceReference.GetPricevalue(currencyId, priceIndex);
}
