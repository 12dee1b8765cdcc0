using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A skill of the referenced agent skin.</summary>
public class CharacterSkinAbilityData(JObject row) : BalanceData(row)
{
    /// <summary>The gadget, vehicle or passive ability behind the skill.</summary>
    public uint AbilityReference { get; } = row["refability"];
    public int Index { get; } = row["index"];
}
