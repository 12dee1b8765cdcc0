using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A box with random things inside; each <see cref="MysteryBoxContentData"/> row that belongs to it is a draw.</summary>
public class MysteryBoxData(JObject row) : BuyableBalanceData(row)
{
    public bool IsInShop() => Type == (int)MysteryBoxType.Shop;

    public bool IsTutorialBox() => Type == (int)MysteryBoxType.Tutorial;
}
