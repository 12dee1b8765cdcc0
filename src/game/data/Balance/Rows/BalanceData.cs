using Korvat.Json;
using Talvo.Balance.Utils;

namespace Talvo.Balance.Data;

/// <summary>An immutable row of a balance table, parsed from the balance document. Missing keys read as 0 or an empty string.</summary>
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

    /// <summary>Internal name for designers.</summary>
    public string Desc { get; protected init; } = row["desc"];

    /// <summary>Id of the parent row.</summary>
    public uint Reference { get; protected init; } = row["ref"];
    public uint[]? References { get; } = row.ContainsKey("refs") ? [.. row["refs"].AsArray().Select(id => (uint)id)] : null;

    /// <summary>Covers this row only; <see cref="BalanceService.IsAvailable"/> also checks its parents.</summary>
    public bool IsAvailable { get; } = row["isavailable"].AsInt(1) == 1;

    public int Kind => BalanceUtils.GetKind(ID);
}
