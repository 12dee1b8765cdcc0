using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>The model of an item card: an item and its amount.</summary>
public class ItemDisplayModel(BalanceData? balanceData, int amount)
{
    /// <summary>Null if the balance does not know the item.</summary>
    public BalanceData? BalanceData { get; } = balanceData;
    public int Amount { get; set; } = amount;
}
