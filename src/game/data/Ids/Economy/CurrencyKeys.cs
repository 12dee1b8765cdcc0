namespace Talvo.Definitions;

/// <summary>The sub-kind of a currency, which is its category.</summary>
public enum CurrencyKeys
{
    General = 1,
    Material = 2,
    Video = 3,
    IAP = 4,
    VehiclePuzzle = 5,
    CharacterToken = 6,
    XP = 7,
    Energy = 8,
    Autorun = 9,
    LootboxKey = 10,
    Tapjoy = 11,
    Other = 12,
    PlayerIcon = 13,
    PlayerNametag = 14,
    CharacterVariant = 15,
    CollectionNMaterial = 16,
}
