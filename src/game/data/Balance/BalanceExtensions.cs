using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>Queries over the price options of buyable rows. Price index 0 is the first option, 1 the second.</summary>
public static class BalanceExtensions
{
    public static (uint Currency, int Amount)[] GetPrice(this BuyableBalanceData row, int priceIndex) =>
        [.. priceIndex == 0 ? row.Price1Types.Zip(row.Price1Values) : row.Price2Types.Zip(row.Price2Values)];

    /// <summary>The option's first currency of the category, or 0.</summary>
    public static uint GetPriceCurrency(this BuyableBalanceData row, CurrencyKeys category, int priceIndex) =>
        row.GetPrice(priceIndex).FirstOrDefault(entry => BalanceUtils.GetSubKind(entry.Currency) == (int)category).Currency;

    public static bool HasPriceCurrency(this BuyableBalanceData row, CurrencyKeys category, int priceIndex) =>
        row.GetPriceCurrency(category, priceIndex) != 0;
}
