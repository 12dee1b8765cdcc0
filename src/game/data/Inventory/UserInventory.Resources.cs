using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Player;

/// <content>
/// Currencies and affordability checks. Videos and store products always count as affordable, because they are paid outside the inventory.
/// </content>
public partial class UserInventory
{
    /// <summary>Number of boxes that the player has keys for.</summary>
    public int FreeItemCount => CalcFreeItems();
    private IEnumerable<InventoryItem> FreeItems =>
        GetCurrencies().Where(item => item is { SubKind: (int)CurrencyKeys.LootboxKey, Amount: > 0 });

    public IReadOnlyList<InventoryItem> GetCurrencies() => ItemsOf(GameDataKind.Currency);

    public int GetSoftCurrency() => GetItemAmount(_balanceService.GetSoftCurrencyId);

    public int GetHardCurrency() => GetItemAmount(_balanceService.GetHardCurrencyId);

    public int GetXP() => GetItemAmount(_balanceService.GetXPId);

    /// <summary>
    /// Returns the level for the player's experience. <see cref="UserData.UserLevel"/> is lower until the player claims the level-up.
    /// </summary>
    public XPSystemData? GetLevel() => _balanceService.GetXPSystemData(GetXP());

    public bool IsUnlockedLevel(int level) => !(GetLevel()?.Level < level);

    public bool HasEnoughResource(uint id, int priceValue, int amount) =>
        id == 0
        || _balanceService.Currencies[id] is { } currency && (currency.IsIAP() || currency.IsVideo())
        || GetItemAmount(id) >= (long)priceValue * amount;

    public bool HasEnoughResource(uint[] prices, int[] values, int amount) =>
        prices.Zip(values).All(price => HasEnoughResource(price.First, price.Second, amount));

    /// <param name="priceIndex">0 for the first price, 1 for the second.</param>
    public bool HasEnoughResource(BuyableBalanceData row, int priceIndex, int amount) =>
        priceIndex switch
        {
            0 => HasEnoughResource(row.Price1Types, row.Price1Values, amount),
            1 => HasEnoughResource(row.Price2Types, row.Price2Values, amount),
            _ => false,
        };

    public bool HasEnoughResource(IBuyableInventoryItem buyableItem, int amount) =>
        HasEnoughResource(buyableItem.PriceTypes, buyableItem.PriceValues, amount);

    /// <summary>Returns the missing amount of each currency.</summary>
    /// <param name="priceType">0 for the first price, any other value for the second.</param>
    public Dictionary<uint, int> GetBuyableItemNotEnounghResources(BuyableBalanceData row, int priceType, int buyAmount)
    {
        var (types, values) = priceType == 0 ? (row.Price1Types, row.Price1Values) : (row.Price2Types, row.Price2Values);
        return types
            .Zip(values, (id, price) => (Id: id, Price: price, Missing: buyAmount * price - GetItemAmount(id)))
            .Where(entry => entry is { Id: not 0, Price: not 0, Missing: > 0 })
            .ToDictionary(entry => entry.Id, entry => entry.Missing);
    }

    /// <summary>Returns the fraction of a price that the player owns, from 0 to 1.</summary>
    public float GetResourceProgress(uint id, int priceValue) => Math.Clamp((float)GetItemAmount(id) / priceValue, 0, 1);

    /// <summary>Averages the progress over all entries of a price.</summary>
    /// <param name="needCoins">True includes the soft currency.</param>
    public float GetResourceProgress(uint[] prices, int[] values, bool needCoins) =>
        prices
            .Zip(values)
            .Where(price => needCoins || price.First != _balanceService.GetSoftCurrencyId)
            .Select(price => GetResourceProgress(price.First, price.Second))
            .DefaultIfEmpty()
            .Average();

    public bool HasFreeItems() => FreeItems.Any();

    /// <summary>Returns a string that changes whenever the set of openable boxes changes.</summary>
    public string FreeItemString() => string.Concat(FreeItems.Select(item => item.ID));

    public int CalcFreeItems() => FreeItems.Sum(item => item.Amount);
}
