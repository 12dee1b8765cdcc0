using Talvo.Balance.Utils;

namespace Talvo.Server.Tests;

/// <summary>Reads inventory data from server responses.</summary>
internal static class Responses
{
    /// <summary>The player's current amount of an item.</summary>
    public static int AmountOf(this JObject response, uint item) => response["i"].AsArray().Single(entry => Is(item, entry))["am"];

    /// <summary>The amount of an item gained for the given reason.</summary>
    public static int Gained(this JObject response, InventoryChangeType reason, uint item)
    {
        var gain = response.Gain(reason, item);
        return gain["am"] - gain["oldam"];
    }

    public static JValue Gain(this JObject response, InventoryChangeType reason, uint item) =>
        response["irewards"][$"{reason}"].AsArray().Single(entry => Is(item, entry));

    public static uint IdOf(JValue entry) => BalanceUtils.GetID(entry["kind"], entry["subkind"], entry["type"], entry["subid"]);

    private static bool Is(uint item, JValue entry) => IdOf(entry) == item;
}
