using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>
/// A row with up to two alternative prices. Each price consists of parallel arrays of currencies and amounts; an entry with no currency or
/// amount is free.
/// </summary>
public class BuyableBalanceData(JObject row) : SortedBalanceData(row)
{
    internal const int MaxPriceEntries = 4;

    /// <summary>The ability kind that this row grants or changes.</summary>
    public uint Ability { get; } = row["refability"];
    public float AbilityValue { get; } = row["abilityvalue"];

    /// <summary>The item that the ability applies to.</summary>
    public uint AbilityReference { get; } = row["refabilityref"];
    public uint[] Price1Types { get; } = row.Ids("refprice1types");
    public int[] Price1Values { get; } = row.Ints("price1values");
    public uint[] Price2Types { get; } = row.Ids("refprice2types");
    public int[] Price2Values { get; } = row.Ints("price2values");
    public uint[] Reward1Types { get; } = row.Ids("refreward1types");
    public int[] Reward1Values { get; } = row.Ints("reward1values");

    /// <summary>The ad placement of a price that is paid with a video.</summary>
    public string Placement { get; } = row["placement"];
    public int UserLevelRequirement { get; } = row["userlevelrequirement"];

    /// <summary>True if this entry of the first (0) or second (1) price is not free.</summary>
    public bool IsValidPrice(int priceIndex, int index) =>
        priceIndex switch
        {
            0 => IsValidPrice(Price1Types, Price1Values, index),
            1 => IsValidPrice(Price2Types, Price2Values, index),
            _ => false,
        };

    public bool IsFree()
    {
        for (var index = 0; index < MaxPriceEntries; index++)
            if (IsValidPrice(0, index) || IsValidPrice(1, index))
                return false;
        return true;
    }

    public bool HasPrice2() => Price2Types[0] != 0 && Price2Values[0] != 0;

    /// <summary>Supports only the first price; returns 0 for the second.</summary>
    public int GetPricevalue(uint currencyId, int priceIndex) => priceIndex == 0 ? ValueOf(currencyId, Price1Types, Price1Values) : 0;

    public int GetRewardValue(uint currencyId, int priceIndex) => priceIndex == 0 ? ValueOf(currencyId, Reward1Types, Reward1Values) : 0;

    private static bool IsValidPrice(uint[] types, int[] values, int index) =>
        index < types.Length && index < values.Length && types[index] != 0 && values[index] > 0;

    private static int ValueOf(uint id, uint[] types, int[] values)
    {
        var index = Array.IndexOf(types, id);
        return index >= 0 && index < values.Length ? values[index] : 0;
    }
}
