/*
 * Sells the next level of one skill. InitializeEx closes the popup at once if there is no item or
 * no further level; otherwise Refresh fills in the levels, the price rows and the button.
 * OnUpgrade buys the level, and on success hides the popup, shows the result screen and handles a
 * possible player level-up before closing. The result screen is kept in a field while open, so
 * that Destroy can close it first.
 */
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Shows a skill's current and next level, and sells the upgrade. It closes after any attempt to buy.</summary>
public class AbilityUpgradePopupController(AbilityUpgradePopupModel model)
    : GUIBaseScreenController<AbilityUpgradePopupModel, GUIAbilityUpgradePopup>(model)
{
    private AbilityUpgradedController? _abilityUpgraded;

    private AbilityUpgradePopupFields Fields => _gui.Fields.DataRow;
    /// <summary>
    /// Usable only after InitializeEx has found the model's item not to be null.
    /// </summary>
    private UpgradeableItem Item => Model.UpgradeableItem!;

    /// <summary>
    /// Gadgets, vehicles and passive abilities get a localized type label; any other kind falls
    /// back to the item's own name.
    /// </summary>
    private string TypeName =>
        BalanceUtils.GetGameDataKind(Item.GetSkinData().ID) switch
        {
            GameDataKind.GadgetSkin => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_GADGET),
            GameDataKind.VehicleSkin => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_VEHICLE),
            GameDataKind.PassiveAbility => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_PASSIVE),
            _ => Item.GetName(),
        };

    /// <summary>
    /// Needs an item with a next level, since both the description and the price come from that
    /// level's balance data.
    /// </summary>
    public void Refresh()
    {
        var (inventory, upgrade) = (Model.UserData.Inventory, Item.GetNextUpgradeBalanceData());
        Fields.Name.Set(Item.GetName());
        Fields.TypeName.Set(TypeName);
        Fields.SkillIcon.Set(_guiService.LoadSpriteAsset(Model.SkinAbility.AbilityReference));
        Fields.ActualLevel.Set(Item.ActualDisplayUpgradeLevel);
        Fields.CurrentLevelDescription.Set(
            Item.IsUnlocked() ? Item.GetDescription() : _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_LOCKED)
        );
        Fields.NextLevel.Set(Item.NextDisplayUpgradeLevel);

        // The level that unlocks a gadget or a vehicle adds nothing to its base values.
        Fields.NextLevelDescription.Set(upgrade.AbilityValue == 0 ? Item.GetDescription() : Item.GetNextLevelAbilityDescription());

        // The price rows are rebuilt from scratch, so a repeated call doesn't add them twice.
        _gui.ItemList.Clear();
        foreach (var (id, price) in upgrade.GetPrice(0))
        {
            var currency = _balanceService.Currencies.Get(id);
            var row = _gui.ItemList.Append();
            row.Icon.Set(_guiService.LoadSpriteAsset(currency));
            // With a price of 30 and 12 owned, a material shows "12/30" and any other currency
            // just "30", both in red.
            row.Amount.Set(UpgradeCost.Format(price, inventory.GetItemAmount(id), showsOwned: currency.IsMaterial()));
        }

        // The agent's rank can block the upgrade whatever the player owns. The text then takes the
        // button's place; the button's state depends on resources alone.
        var isAllowed = Model.CharacterSkin.IsAbilityUpgradeAllowed(Model.AbilityIndex);
        _gui.BlockedByCharacterText.IsActive = !isAllowed;
        Fields.OnUpgrade.SetVisible(isAllowed);
        Fields.OnUpgrade.SetState(
            inventory.HasEnoughResource(upgrade, priceIndex: 0, amount: 1) ? ButtonState.Normal : ButtonState.Disabled
        );
        Fields.UpgradeButtonText.Set(Item.IsUnlocked() ? LocalizationKeys.ABILITYUPGRADE_UPGRADE : LocalizationKeys.ABILITYUPGRADE_UNLOCK);
    }

    public override async Task Destroy()
    {
        if (_abilityUpgraded != null)
            await _abilityUpgraded.CloseAsync();
        await base.Destroy();
    }

    protected override void InitializeEx()
    {
        Fields.OnClose.SetOnClickTask(OnClose);
        Fields.OnUpgrade.SetOnClickTask(OnUpgrade);
        if (Model.UpgradeableItem != null && Model.SkinAbility.HasMoreLevels())
            Refresh();
        else
            Close();
    }

    private async Task OnUpgrade(object sender)
    {
        if ((await _guiService.UpgradeItem(Item.GetNextUpgradeBalanceData(), priceIndex: 0)).Success)
        {
            // Only hidden here, not closed, because this method still has to wait for the result
            // screen and the level-up.
            SetActive(false);
            await GUIService.Ask(_abilityUpgraded = new(new(Model.CharacterSkin, Model.AbilityIndex, Item)));
            _abilityUpgraded = null;
            // Comes after the result screen has ended, so the two don't compete for the player's
            // attention.
            await _guiService.HandleLevelUp(showLevelUp: true);
        }

        await CloseAsync();
    }
}
