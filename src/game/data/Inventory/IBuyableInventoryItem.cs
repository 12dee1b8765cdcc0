using Talvo.Balance.Data;

namespace Talvo.Player;

/// <summary>An inventory item that is bought with other inventory items.</summary>
public interface IBuyableInventoryItem
{
    BuyableBalanceData BalanceReference { get; }
    int[] RewardValues { get; }
    uint[] RewardTypes { get; }
    uint[] PriceTypes { get; }
    int[] PriceValues { get; }
    int GetRewardValue(uint currencyId, int priceIndex);
}
