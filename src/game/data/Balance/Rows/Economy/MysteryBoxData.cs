using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A box with random contents; each of its <see cref="MysteryBoxContentData"/> rows is one draw.</summary>
public class MysteryBoxData(JObject row) : BuyableBalanceData(row)
{
    public bool IsInShop() => Type == (int)MysteryBoxType.Shop;

    public bool IsTutorialBox() => Type == (int)MysteryBoxType.Tutorial;
}
