using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <content>Lookups across all buyable tables.</content>
public partial class BalanceService
{
    private IEnumerable<BuyableBalanceData> Buyables =>
        _buyableTables.SelectMany(table => table.GetBalanceDataRows().Values).OfType<BuyableBalanceData>();

    public BuyableBalanceData? GetBuyableBalanceData(uint id)
    {
        foreach (var table in _buyableTables)
            if (table.TryGetBalanceData(id, out var row))
                return row as BuyableBalanceData;
        return null;
    }

    /// <summary>Returns the row that a store product buys.</summary>
    public BuyableBalanceData? GetBuyableBalanceDataBySku(string sku)
    {
        var currency = Currencies.Rows.Values.FirstOrDefault(row => row.SKU == sku);
        return currency is null or { ID: 0 } ? null : Buyables.FirstOrDefault(row => row.Price1Types[0] == currency.ID);
    }

    /// <summary>Returns the row that a video at this ad placement buys.</summary>
    public BuyableBalanceData? GetBuyableBalanceDataByPlacement(string placement) =>
        Buyables.FirstOrDefault(row => row.Placement == placement);
}
