using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A colour variant of an agent skin.</summary>
public class CharacterSkinVariantData(JObject row) : BuyableBalanceData(row)
{
    /// <summary>True for the default variant, which comes with the skin.</summary>
    public bool IsFirst() => SubID == 1;
}
