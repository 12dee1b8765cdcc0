/*
 * Gives a gadget its default cooldown and duration as base abilities, which UpgradeableItem then
 * sums with the upgrades up to the current level.
 */
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>A gadget that its agent uses in runs.</summary>
public class GadgetSkin : UpgradeableItem
{
    public GadgetSkin(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
        : base(item, balanceService, localizationService)
    {
        var skin = balanceService.GadgetSkins.Get(ID);
        AddBaseAbility(AbilityKind.Gadget_AddCooldownTime, ID, skin.DefaultCoolDownTime);
        AddBaseAbility(AbilityKind.Gadget_AddTime, ID, skin.DefaultTime);
        // A null list of upgrades is accepted and leaves the gadget with its base abilities.
        Init(skin, skin.UpgradeAbility, ID, balanceService.GadgetSkinUpgrades.GetDataByReference(ID));
    }

    /// <summary>
    /// Reductions are a separate ability kind and are subtracted here: a cooldown of 30 with 5
    /// removed shows 25.
    /// </summary>
    protected override object[] GetDescriptionValues() =>
        [
            ValueOf(AbilityKind.Gadget_AddTime, ID),
            ValueOf(AbilityKind.Gadget_AddCooldownTime, ID) - ValueOf(AbilityKind.Gadget_RemoveCooldownTime, ID),
            ValueOf(AbilityKind.Gadget_AddAmount, ID),
        ];
}
