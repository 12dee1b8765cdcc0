using Talvo.Balance.Utils;

namespace Talvo.Server.Rules;

/// <summary>Serializes an inventory item and its amount for the client.</summary>
internal static class ItemJson
{
    public static JObject Describe(uint id, int amount) =>
        new()
        {
            [KIND] = BalanceUtils.GetKind(id),
            [SUB_KIND] = BalanceUtils.GetSubKind(id),
            [TYPE] = BalanceUtils.GetType(id),
            [SUB_ID] = BalanceUtils.GetSubID(id),
            [AMOUNT] = amount,
        };
}
