using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A row that sorts within its table by sub-kind, type and order. The order must be below 256.</summary>
public class SortedBalanceData : BalanceData
{
    public SortedBalanceData(JObject row)
        : this(row, order: row["order"]) { }

    public SortedBalanceData(uint id, int subKind, int type, int subId, string desc, uint reference, int order)
        : base(id, subKind, type, subId, desc, reference) => Order = order;

    protected SortedBalanceData(JObject row, int order)
        : base(row)
    {
        Order = order;
        SortedValue = order | (SubKind << 16) | (Type << 8);
    }

    public int Order { get; protected init; }
    public int SortedValue { get; protected init; }
}
