using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Another colouring of an agent skin.</summary>
public class CharacterSkinVariantData(JObject row) : BuyableBalanceData(row)
{
    /// <summary>The one that comes with the skin.</summary>
    public bool IsFirst() => SubID == 1;
}
