/*
 * Gives an inventory item its balance row, looked up by item id once, when the object is
 * constructed.
 */
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.Player;

/// <summary>The collected pieces of a puzzle.</summary>
public class CollectionMaterial(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService)
{
    public CollectionMaterialData Data { get; } = balanceService.CollectionMaterial.Get(item.Id);
}
