/*
 * Turns the prototypes array of one table into typed rows and indexes them for lookup. The
 * constructor passes each available prototype to Add, which calls the supplied read function and
 * enters the row by id as T, by id as BalanceData and, if it has a reference, in the group of that
 * reference. The lookups only query these collections, so code that adds a row must keep them in
 * step. A single missing id gives null or false, except in Get, which throws.
 */
using System.Diagnostics.CodeAnalysis;
using Korvat.Json;
using Stage;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Balance;

/// <summary>
/// The rows of one table by id, in document order. Immutable after construction, so any thread may read it. Rows marked as unavailable are
/// skipped.
/// </summary>
public class BalanceTable<T> : IBalanceTable
    where T : BalanceData
{
    private static readonly Comparison<T> ById = static (left, right) => left.ID.CompareTo(right.ID);

    private readonly OrderedDictionary<uint, T> _rows = [];
    /// <summary>
    /// Holds the same row objects as _rows, because a read-only dictionary of T cannot be handed
    /// out as one of BalanceData.
    /// </summary>
    private readonly OrderedDictionary<uint, BalanceData> _balanceDataRows = [];
    /// <summary>
    /// An id that no row references has no entry, so no group is ever empty.
    /// </summary>
    private readonly Dictionary<uint, List<T>> _refs = [];

    public BalanceTable(JObject table, string name, Func<JObject, T> read)
    {
        // Set before the rows are added because the exceptions in Add quote it.
        Name = name;
        Version = table[TalvoBalanceKeys.VERSION];
        Kind = table[TalvoBalanceKeys.KIND];
        // A row without the availability field is kept, while one whose value reads as 0 is
        // dropped before read and the duplicate check see it.
        foreach (var prototype in table[TalvoBalanceKeys.PROTOTYPES].AsArray())
            if (!prototype.AsObject().TryGetValue(TalvoBalanceKeys.IS_AVAILABLE, out var isAvailable) || isAvailable.AsInt(0) != 0)
                Add(prototype, read);
        // Ids are unique within the table, so the unstable sort still has only one possible
        // result.
        foreach (var group in _refs.Values)
            group.Sort(ById);
    }

    public int Version { get; }
    public int Kind { get; }
    public string Name { get; }
    public IReadOnlyDictionary<uint, T> Rows => _rows;

    public T? this[uint id] => _rows.GetValueOrDefault(id);

    /// <summary>Throws if the row is missing.</summary>
    public T Get(uint id) =>
        _rows.TryGetValue(id, out var row)
            ? row
            : throw new KeyNotFoundException($"The table {Name} has no row {BalanceUtils.FormatId(id)}.");

    public bool TryGet(uint id, [NotNullWhen(true)] out T? row) => _rows.TryGetValue(id, out row);

    public bool TryGetTypedBalanceData(uint id, [NotNullWhen(true)] out T? row) => TryGet(id, out row);

    public BalanceData? GetBalanceData(uint id) => this[id];

    public bool TryGetBalanceData(uint id, [NotNullWhen(true)] out BalanceData? row) => _balanceDataRows.TryGetValue(id, out row);

    public IReadOnlyDictionary<uint, BalanceData> GetBalanceDataRows() => _balanceDataRows;

    /// <summary>
    /// Builds a new dictionary on each call, but its lists are the table's own groups.
    /// </summary>
    public IReadOnlyDictionary<uint, IReadOnlyList<BalanceData>> GetBalanceDataRefs() =>
        _refs.ToDictionary(group => group.Key, group => (IReadOnlyList<BalanceData>)group.Value);

    /// <summary>Returns the rows that reference the given id, sorted by id, or null if there are none.</summary>
    public IReadOnlyList<T>? GetDataByReference(uint reference) => _refs.GetValueOrDefault(reference);

    /// <summary>Returns the rows in the order of the ids, skipping unknown ids.</summary>
    public List<T> GetDataByIds(uint[] ids) => [.. ids.Select(id => this[id]).OfType<T>()];

    public List<T> GetRowsByType(int type) => [.. _rows.Values.Where(row => row.Type == type)];

    public List<T> GetBySubKind(int subKind) => [.. _rows.Values.Where(row => row.SubKind == subKind)];

    /// <summary>
    /// If several rows share the sub id, the first in document order wins.
    /// </summary>
    public T? GetBySubId(int subId) => _rows.Values.FirstOrDefault(row => row.SubID == subId);

    public T? GetRandom() => _rows.Count > 0 ? _rows.GetAt(SharedRandom.Range(0, _rows.Count)).Value : null;

    private void Add(JValue prototype, Func<JObject, T> read)
    {
        if (prototype is not JObject content)
            throw new FormatException($"The table {Name} has a row that is not a JSON object: {prototype.ToJson()}");
        var row = read(content);
        if (!_rows.TryAdd(row.ID, row))
            throw new ArgumentException($"The table {Name} has two rows {BalanceUtils.FormatId(row.ID)}.");
        _balanceDataRows.Add(row.ID, row);
        // The key's presence decides, not its value: a row whose reference is 0 still joins group
        // 0.
        if (!content.ContainsKey(TalvoBalanceKeys.REFERENCE))
            return;
        if (!_refs.TryGetValue(row.Reference, out var group))
            _refs[row.Reference] = group = [];
        group.Add(row);
    }
}
