/*
 * Finds the row for one level of an item among the upgrades that reference it.
 */
using Korvat.Json;
using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <summary>The upgrade levels of another table's items.</summary>
public class UpgradeBalanceTable<T>(JObject table, string name, Func<JObject, T> read) : BuyableBalanceTable<T>(table, name, read)
    where T : UpgradeBalanceData
{
    /// <summary>
    /// Returns null both for an item without upgrades and for a level it lacks.
    /// </summary>
    public T? GetUpgradeByReferenceAndLevel(uint reference, int level) =>
        GetDataByReference(reference)?.FirstOrDefault(row => row.UpgradeLevel == level);
}
