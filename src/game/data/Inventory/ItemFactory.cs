using Korvat.Localization;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>Makes the item of each kind.</summary>
public class ItemFactory(BalanceService balanceService, LocalizationService localizationService)
{
    /// <summary>An item that the balance or a catalog describes badly is logged and left out.</summary>
    public InventoryItem? TryCreateItem(ItemProperties item)
    {
        try
        {
            return Create(item);
        }
        catch (Exception fault)
        {
            Log.Error("Error when creating item: {0} Exception: {1}", item, fault);
            return null;
        }
    }

    /// <summary>Null for kinds that nobody owns.</summary>
    public InventoryItem? Create(ItemProperties item) =>
        item.GameDataKind switch
        {
            GameDataKind.PassiveAbility => new PassiveAbility(item, balanceService, localizationService),
            GameDataKind.CharacterSkin => new CharacterSkin(item, balanceService, localizationService),
            GameDataKind.VehicleSkin => new VehicleSkin(item, balanceService, localizationService),
            GameDataKind.CollectionMaterial => new CollectionMaterial(item, balanceService, localizationService),
            GameDataKind.GadgetSkin => new GadgetSkin(item, balanceService, localizationService),
            GameDataKind.Currency => new Currency(item, balanceService, localizationService),
            GameDataKind.Bundle => new Bundle(item, balanceService, localizationService),
            GameDataKind.ReviveItem => new ReviveItem(item, balanceService, localizationService),
            GameDataKind.MysteryBox => new MysteryBox(item, balanceService, localizationService),
            GameDataKind.CharacterSkinVariant => new CharacterSkinVariant(item, balanceService, localizationService),
            GameDataKind.PigeonSkin => new PigeonSkin(item, balanceService, localizationService),
            _ => null,
        };
}
