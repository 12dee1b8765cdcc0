/*
 * Drives a skill tile from its model. Refresh decides from the inventory whether the skill is
 * locked and can be upgraded, fills the row and loads the effects that the model asks for.
 * Afterwards SetProgress updates the charge, a click opens a tooltip, and the ItemUpgraded event
 * plays the upgrade effect. The tooltip handler is created on the first click and dropped by the
 * next refresh.
 */
using Korvat.Utils;
using Talvo.Balance.Data;
using Talvo.Data;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Shows one skill of an agent: its icon and level in the menus, and its charge in a run.</summary>
public class SkillDisplayController(SkillDisplayModel model) : GUIDisplayController<SkillDisplayModel, GUISkillDisplay>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private ToolTipHandler<TooltipModel, TooltipSkillController>? _toolTipHandler;
    /// <summary>
    /// Starts at -1, which counts as ready but differs from 0, so a first progress of 0 is still
    /// written to the row, without playing the ready effect.
    /// </summary>
    private float _lastProgress = -1;

    private SkillDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(SkillDisplayModel model)
    {
        base.Refresh(model);
        // The handler was built with the previous skill's texts, so it is closed and dropped; the
        // next click builds a new one.
        _toolTipHandler?.Close();
        _toolTipHandler = null;
        var inventory = _userService.Me.Inventory;
        var skill = model.CharacterSkin.Abilities[model.AbilityIndex];
        // A model that does not check the lock shows the skill as unlocked even if the agent is
        // not owned.
        var isUnlocked = !model.NeedToCheckLock || inventory.HasItem(model.CharacterSkin);
        // Needs an allowed upgrade, an existing next level and enough resources for one purchase
        // at the first price; without a next level the result is false.
        var isPayable =
            model.CharacterSkin.IsAbilityUpgradeAllowed(model.AbilityIndex)
            && skill.NextUpgradeBalanceReference is { } upgrade
            && inventory.HasEnoughResource(upgrade, priceIndex: 0, amount: 1);

        Row.Model = model;
        Row.OnBackground.SetOnClick(OnBackground);
        Row.Progress.SetVisible(model.IsProgressVisible);
        Row.Active.SetVisible(isUnlocked);
        Row.Locked.SetVisible(!isUnlocked);
        Row.LevelComponent.SetVisible(model.NeedLevel);
        Row.Upgradable.SetVisible(isUnlocked && model.ShowUpgradable && isPayable);
        ShowAbility(skill.AbilityReference, isUnlocked);
        if (model.IsProgressVisible)
            _gui.LoadSkillActiveAnimation();
        if (model.NeedUpgradeVFX)
            _gui.LoadUpgradeAnimation();
    }

    /// <param name="progress">The spent part of the charge. An effect plays when it returns to 0.</param>
    public void SetProgress(float progress)
    {
        var isReady = progress <= 0;
        var wasReady = _lastProgress <= 0;
        // Tiny changes are skipped unless they cross 0. Going from 0.5 to 0.2 only moves the bar,
        // while 0.2 to 0 also starts the effect and 0 to 0.1 stops it.
        if (MathF.Abs(_lastProgress - progress) < MathUtils.Epsilon && isReady == wasReady)
            return;
        if (isReady != wasReady)
            _gui.PlaySkillActive(isReady);
        Row.Progress.SetSingleValue(_lastProgress = progress);
    }

    public void PlayUpgrade() => TaskRunner.Run(_gui.PlayUpgrade());

    public override void OnBackground(object? sender)
    {
        var (inventory, skin, index) = (_userService.Me.Inventory, _model.CharacterSkin, _model.AbilityIndex);
        _toolTipHandler ??= new(
            _model,
            new(_gui.SceneObject, inventory.GetSkinAbilityName(skin, index), inventory.GetSkinAbilityDescription(skin, index))
        );
        _toolTipHandler.OnBackground(sender);
    }

    public override Task Destroy()
    {
        _toolTipHandler?.Close();
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        base.InitializeEx();
        Listen(_userEvents.ItemUpgraded, ItemUpgraded);
    }

    private void ShowAbility(UpgradeableBalanceData? ability, bool isUnlocked)
    {
        Row.Icon.SetVisible(ability != null);
        Row.VehicleCategoryIcon.SetVisible(ability is VehicleSkinData);
        if (ability == null)
            return;
        // The two Set calls complement each other: the first gives the sprite, the second its
        // tint.
        Row.Icon.Set(_guiService.LoadSpriteAsset(ability));
        Row.Icon.Set(isUnlocked ? GUIService.UnlockedColor : GUIService.LockedColor);
        // A vehicle skin's id is also looked up among the vehicles to find the category icon.
        if (ability is VehicleSkinData)
            Row.VehicleCategoryIcon.Set(
                _guiService.LoadSpriteAsset(AssetDataBase.Instance.GetItemAssetData(DataBaseType.Vehicles, ability.ID))
            );
        if (_userService.Me.Inventory.GetItem(ability.ID) is UpgradeableItem item)
            Row.Level.Set(item.ActualDisplayUpgradeLevel);
    }

    private void ItemUpgraded(CharacterSkin skin, uint abilityId, int level)
    {
        // The ability's index is compared with the tile's, so an upgrade of another slot plays
        // nothing here; a missing ability yields null, which matches no index.
        if (_balanceService.CharacterSkinAbilities[abilityId]?.Index == _model.AbilityIndex)
            PlayUpgrade();
    }
}
