/*
 * Gives mystery boxes a type of their own, with all behaviour inherited from InventoryItem.
 */
using Korvat.Localization;
using Talvo.Balance;

namespace Talvo.Player;

public class MysteryBox(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService);
