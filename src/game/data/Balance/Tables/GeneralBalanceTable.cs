using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>The settings table, indexed by name: <c>balance.General[General.XP].Value</c>.</summary>
public class GeneralBalanceTable<T>(JObject table, string name, Func<JObject, T> read) : BalanceTable<T>(table, name, read)
    where T : GeneralData
{
    /// <summary>Throws if the setting is missing.</summary>
    public T this[General id] => Get((uint)id);

    public bool ContainsKey(General id) => Rows.ContainsKey((uint)id);
}
