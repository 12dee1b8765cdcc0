using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>An agent in one outfit: the item that a player owns, ranks up and selects.</summary>
public class CharacterSkinData : UpgradeableBalanceData
{
    public CharacterSkinData(JObject row)
        : base(row)
    {
        Rarity = row["rarity"];
        SortedValue = Order;
    }

    public int Rarity { get; }
}
