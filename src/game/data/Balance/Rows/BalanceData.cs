using Korvat.Json;
using Talvo.Balance.Utils;

namespace Talvo.Balance.Data;

/// <summary>
/// A row of a balance table. Rows read themselves from the balance document and do not change afterwards; a key that is absent
/// reads as 0 or an empty text.
/// </summary>
public class BalanceData(JObject row)
{
    public BalanceData(uint id, int subKind, int type, int subId, string desc, uint reference)
        : this(JObject.Empty)
    {
        ID = id;
        SubKind = subKind;
        Type = type;
        SubID = subId;
        Desc = desc;
        Reference = reference;
    }

    public uint ID { get; protected init; } = row["id"];
    public int SubKind { get; protected init; } = BalanceUtils.GetSubKind(row["id"]);
    public int Type { get; protected init; } = BalanceUtils.GetType(row["id"]);
    public int SubID { get; protected init; } = BalanceUtils.GetSubID(row["id"]);

    /// <summary>The designers' own name for the row.</summary>
    public string Desc { get; protected init; } = row["desc"];

    /// <summary>The row that this one belongs to or refines.</summary>
    public uint Reference { get; protected init; } = row["ref"];
    public uint[]? References { get; } = row.ContainsKey("refs") ? [.. row["refs"].AsArray().Select(id => (uint)id)] : null;

    /// <summary>Of the row alone; <see cref="BalanceService.IsAvailable"/> also asks those that it belongs to.</summary>
    public bool IsAvailable { get; } = row["isavailable"].AsInt(1) == 1;

    public int Kind => BalanceUtils.GetKind(ID);
}
