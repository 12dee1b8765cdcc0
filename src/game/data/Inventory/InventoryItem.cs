using Korvat.Localization;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>An item that the player can own. Items that are not owned have an amount of 0 or less.</summary>
public class InventoryItem(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
{
    protected readonly BalanceService _balanceService = balanceService;
    protected readonly LocalizationService _localizationService = localizationService;

    public uint ID => item.Id;
    public GameDataKind Kind => item.GameDataKind;
    public int SubKind => item.SubKind;
    public int Type => item.Type;
    public int SubID => item.SubId;
    public int Amount { get; set; } = item.Amount;

    public void Set(int amount) => Amount = amount;

    public virtual string GetName() => _localizationService.GetLocalizationName(ID);

    /// <summary>Returns the name in the default language.</summary>
    public virtual string GetDefaultName() => _localizationService.GetDefaultLocalizationName(ID);

    public virtual string GetDescription() => _localizationService.GetLocalizationDescription(ID);

    /// <summary>Describes what the current level adds; empty for items without levels.</summary>
    public virtual string GetActualLevelAbilityDescription() => "";

    public virtual bool HasItem() => Amount > 0;
}
