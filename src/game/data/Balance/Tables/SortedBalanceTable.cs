/*
 * Keeps a second, sorted list of the rows that the base constructor has read, and steps through it
 * to find neighbours. Rows itself stays in document order.
 */
using Korvat.Json;
using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <summary>A table whose rows have a sort order.</summary>
public class SortedBalanceTable<T> : BalanceTable<T>
    where T : SortedBalanceData
{
    /// <summary>
    /// The sort is stable, so equal values keep document order. Sub-kind 1, type 2 and order 3 give
    /// 65536 + 512 + 3 = 66051.
    /// </summary>
    public SortedBalanceTable(JObject table, string name, Func<JObject, T> read)
        : base(table, name, read) => SortedData = [.. Rows.Values.OrderBy(row => row.SortedValue)];

    public IReadOnlyList<T> SortedData { get; private set; }

    public T? GetFirst() => SortedData.FirstOrDefault();

    public T? GetLast() => SortedData.LastOrDefault();

    /// <summary>
    /// Returns null for the last row, and for a row that is null or not in the table.
    /// </summary>
    public T? GetNext(T? row) => IndexOf(row) is >= 0 and var index ? SortedData.ElementAtOrDefault(index + 1) : null;

    /// <summary>Also returns null if the previous row has a different parent.</summary>
    public T? GetPrevious(T? row) =>
        GetPreviousWithoutReference(row) is { } previous && previous.Reference == row!.Reference ? previous : null;

    public T? GetPreviousWithoutReference(T? row) => IndexOf(row) is > 0 and var index ? SortedData[index - 1] : null;

    /// <summary>
    /// Replaces the list, so neighbours follow the new order while a list fetched earlier keeps the
    /// old one.
    /// </summary>
    internal void SortBy<TKey>(Func<T, TKey> key) => SortedData = [.. SortedData.OrderBy(key)];

    /// <summary>
    /// Compares ids, so another instance of the same row is found too; null matches nothing and
    /// gives -1.
    /// </summary>
    private int IndexOf(T? row)
    {
        for (var i = 0; i < SortedData.Count; i++)
            if (SortedData[i].ID == row?.ID)
                return i;
        return -1;
    }
}
