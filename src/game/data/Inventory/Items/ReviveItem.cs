/*
 * Gives revive items a type of their own, with all behaviour inherited from InventoryItem.
 */
using Korvat.Localization;
using Talvo.Balance;

namespace Talvo.Player;

public class ReviveItem(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService);
