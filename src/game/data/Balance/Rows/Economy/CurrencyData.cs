using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

/// <summary>
/// Any countable item: money, materials, cards, energy, icons. Videos and store products are currencies that only appear in prices.
/// </summary>
public class CurrencyData(JObject row) : BalanceData(row)
{
    /// <summary>Id of the store product that this currency stands for.</summary>
    public string SKU { get; } = row["sku"];

    /// <summary>The store's product type.</summary>
    public int ProductType { get; } = row["ptype"];

    public bool IsMaterial() => Is(CurrencyKeys.Material);

    public bool IsVideo() => Is(CurrencyKeys.Video);

    public bool IsIAP() => Is(CurrencyKeys.IAP);

    public bool IsCharacterToken() => Is(CurrencyKeys.CharacterToken);

    public bool IsEnergy() => Is(CurrencyKeys.Energy);

    public bool IsAutoRun() => Is(CurrencyKeys.Autorun);

    public bool IsLootbox() => Is(CurrencyKeys.LootboxKey);

    public bool IsTapJoy() => Is(CurrencyKeys.Tapjoy);

    public bool IsPlayerIcon() => Is(CurrencyKeys.PlayerIcon);

    public bool IsPlayerNameTag() => Is(CurrencyKeys.PlayerNametag);

    private bool Is(CurrencyKeys category) => SubKind == (int)category;
}
