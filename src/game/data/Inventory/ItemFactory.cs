/*
 * Maps an item's kind to the inventory class that models it and builds a new instance on each
 * call. Create picks the constructor, which may throw when it loads the item's data. TryCreateItem
 * wraps Create, so its null has two meanings: a kind without a class, which is silent, or a failed
 * creation, which is logged. A new kind of item needs its own arm in Create, or it falls to the
 * null case.
 */
using Korvat.Localization;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>Creates the inventory item class for each kind.</summary>
public class ItemFactory(BalanceService balanceService, LocalizationService localizationService)
{
    /// <summary>Logs the error and returns null if the item's balance or catalog data is invalid.</summary>
    public InventoryItem? TryCreateItem(ItemProperties item)
    {
        // Keeps one bad item from stopping the caller: the InvalidDataException that CharacterSkin
        // or VehicleSkin throws for missing data ends here, while a direct call to Create lets it
        // through.
        try
        {
            return Create(item);
        }
        catch (Exception exception)
        {
            // Logs the item along with the exception, since the caller gets only null.
            Log.Error("Error when creating item: {0} Exception: {1}", item, exception);
            return null;
        }
    }

    /// <summary>Returns null for kinds that cannot be owned.</summary>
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
