/*
 * Lets code handle tables of different row types alike, by returning each row as its base type
 * BalanceData.
 */
using System.Diagnostics.CodeAnalysis;
using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <summary>Non-generic view of a balance table.</summary>
public interface IBalanceTable
{
    /// <summary>
    /// Returns null if the id is missing.
    /// </summary>
    BalanceData? GetBalanceData(uint id);

    bool TryGetBalanceData(uint id, [NotNullWhen(true)] out BalanceData? row);

    IReadOnlyDictionary<uint, BalanceData> GetBalanceDataRows();

    int Kind { get; }
    string Name { get; }
}
