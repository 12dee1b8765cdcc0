using Talvo.Balance.Utils;

namespace Talvo.Server.Tests;

/// <summary>Finds things in what the server answers.</summary>
internal static class Answers
{
    /// <summary>How many of something the player has now.</summary>
    public static int AmountOf(this JObject answer, uint item) => answer["i"].AsArray().Single(entry => Is(item, entry))["am"];

    /// <summary>How many came for a reason.</summary>
    public static int Gained(this JObject answer, InventoryChangeType reason, uint item) =>
        answer.Gain(reason, item) is var gain ? gain["am"] - gain["oldam"] : 0;

    public static JValue Gain(this JObject answer, InventoryChangeType reason, uint item) =>
        answer["irewards"][$"{reason}"].AsArray().Single(entry => Is(item, entry));

    private static bool Is(uint item, JValue entry) =>
        BalanceUtils.GetID(entry["kind"], entry["subkind"], entry["type"], entry["subid"]) == item;
}
