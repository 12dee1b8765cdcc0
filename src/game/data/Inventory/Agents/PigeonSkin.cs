/*
 * Gives pigeon skins a class of their own for ItemFactory, with behaviour inherited from
 * InventoryItem.
 */
using Korvat.Localization;
using Talvo.Balance;

namespace Talvo.Player;

public class PigeonSkin(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService);
