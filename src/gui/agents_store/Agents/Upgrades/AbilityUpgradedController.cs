/*
 * Confirms a bought skill level and shows the skill's widget with it. InitializeEx fills the
 * screen once, and the OK button answers the caller's wait through OnClose.
 */
using Korvat.GUIEngine;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record AbilityUpgradedModel(CharacterSkin CharacterSkin, int AbilityIndex, UpgradeableItem UpgradeableItem) : IGUIModel;

/// <summary>Shows that a skill was unlocked or has a new level. The caller closes it.</summary>
public class AbilityUpgradedController(AbilityUpgradedModel model)
    : GUIBaseScreenController<AbilityUpgradedModel, GUIAbilityUpgraded>(model)
{
    public override Task OnClose(object? sender) => Respond(true);

    protected override void InitializeEx()
    {
        var (skin, index, item) = Model;
        var fields = _gui.Fields.DataRow;
        // The purchase is already done, so the item's level is the new one: level 1 means just
        // unlocked, while level 2 or higher is announced as a level gained.
        fields.Headline.Set(
            item.ActualDisplayUpgradeLevel == 1 ? LocalizationKeys.ABILITYUPGRADED_UNLOCKED : LocalizationKeys.ABILITYUPGRADED_LEVEL
        );
        fields.Title.Set(item.GetName());
        fields.Description.Set(_userService.Me.Inventory.GetSkinAbilityDescription(skin, index));
        fields.SkillSlot.SceneObject = _gui.SkillSlot;
        // The widget only displays here: it gets no click handler, upgrade hint, progress or lock
        // check. The slot needs its scene object, which is assigned just before.
        fields.SkillSlot.UpdateModel(
            new(
                index,
                skin,
                showUpgradable: false,
                isProgressVisible: false,
                needUpgradeVFX: false,
                needLevel: true,
                needToCheckLock: false,
                onBackground: null
            )
        );
        fields.OnOk.SetOnClickTask(OnClose);
    }
}
