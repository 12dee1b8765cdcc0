using System.Diagnostics.CodeAnalysis;
using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <summary>A table, whatever its rows are.</summary>
public interface IBalanceTable
{
    BalanceData? GetBalanceData(uint id);

    bool TryGetBalanceData(uint id, [NotNullWhen(true)] out BalanceData? row);

    IReadOnlyDictionary<uint, BalanceData> GetBalanceDataRows();

    int Kind { get; }
    string Name { get; }
}
