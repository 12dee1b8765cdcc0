/*
 * Carries one item entry, from a server response or a balance row, into the inventory, with the Id
 * derived from its four key parts.
 */
using Korvat.Json;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>An item id and amount, as the server sends them.</summary>
public class ItemProperties(int kind, int subKind, int subId, int type, int amount)
{
    public ItemProperties(JObject item)
        : this(item[KIND], item[SUB_KIND], item[SUB_ID], item[TYPE], item[AMOUNT]) { }

    public int Kind { get; } = kind;
    public GameDataKind GameDataKind => (GameDataKind)Kind;
    public int SubKind { get; } = subKind;
    public int SubId { get; } = subId;
    public int Type { get; } = type;
    /// <summary>
    /// GetID takes type before subId, unlike this constructor; all are ints, so a swap would
    /// compile and give another id.
    /// </summary>
    public uint Id { get; } = BalanceUtils.GetID(kind, subKind, type, subId);
    public int Amount { get; } = amount;

    public override string ToString() => $"Kind: {Kind},SubKind: {SubKind},Type: {Type},SubId: {SubId},";
}
