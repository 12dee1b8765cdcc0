using Talvo.Balance.Data;

namespace Talvo.Player;

/// <summary>Something of the inventory that is bought with what the inventory holds.</summary>
public interface IBuyableInventoryItem
{
    BuyableBalanceData BalanceReference { get; }
    int[] RewardValues { get; }
    uint[] RewardTypes { get; }
    uint[] PriceTypes { get; }
    int[] PriceValues { get; }
    int GetRewardValue(uint currencyId, int priceIndex);
}
