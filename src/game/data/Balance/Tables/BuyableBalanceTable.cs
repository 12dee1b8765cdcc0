/*
 * Adds a search by ability to a sorted table.
 */
using Korvat.Json;
using Talvo.Balance.Data;

namespace Talvo.Balance;

public class BuyableBalanceTable<T>(JObject table, string name, Func<JObject, T> read) : SortedBalanceTable<T>(table, name, read)
    where T : BuyableBalanceData
{
    /// <summary>
    /// Scans all rows and keeps their sort order; without a match the list is empty, not null.
    /// </summary>
    public List<T> GetDataByAbilityReference(uint abilityReference) =>
        [.. SortedData.Where(row => row.AbilityReference == abilityReference)];
}
