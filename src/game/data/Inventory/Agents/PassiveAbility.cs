/*
 * Turns a passive ability row into a base value plus upgrades of the same ability kind, applied to
 * the item that the row refers to.
 */
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>A skill that is always active in its agent's runs.</summary>
public class PassiveAbility : UpgradeableItem
{
    private readonly PassiveAbilityData _row;

    public PassiveAbility(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
        : base(item, balanceService, localizationService)
    {
        _row = balanceService.PassiveAbilities.Get(ID);
        // Kind and reference must match those given to Init and ValueOf, or the sum would miss a
        // part: a default of 5 with reached upgrades of 2 and 3 gives 10.
        AddBaseAbility((AbilityKind)_row.UpgradeAbility, _row.AbilityReference, _row.DefaultValue);
        // Upgrade rows are looked up by this ability's own id, not by the item it applies to.
        Init(_row, _row.UpgradeAbility, _row.AbilityReference, balanceService.PassiveAbilityUpgradeData.GetDataByReference(ID));
    }

    protected override object[] GetDescriptionValues() =>
        [ValueOf((AbilityKind)_row.UpgradeAbility, _row.AbilityReference), _localizationService.GetLocalizationName(_row.AbilityReference)];
}
