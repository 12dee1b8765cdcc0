/*
 * Fills the information panel of the agents tab for one agent. ShowDetails writes the texts and
 * the rank, moves the highlight in the agent list, and then hands over to one method each for
 * class, buttons, tokens and skills. These read ownership, selection and resources from the user
 * data on each call, so showing the same agent again brings the panel up to date after a purchase.
 * The list rows must already hold their models, because the highlight loop reads them.
 */
using Korvat.GUIEngine;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>Fills the information panel.</content>
public partial class InventoryAgentsController
{
    private void ShowDetails(CharacterSkin skin)
    {
        var name = _localizationService.GetLocalizationName(skin.ID);
        Fields.Agent_Title.Set(name);
        Fields.Agent_Name.Set(name);
        Fields.Agent_Motto.Set(
            _localizationService.Format(LocalizationKeys.AGENTS_MOTTO, _localizationService.GetLocalizationDescription(skin.ID))
        );
        Fields.Agent_CurrentLevel.Set($"{skin.DisplayCurrentLevelIndex}/{skin.Levels.Count}");
        Fields.Agent_UpgradeProgress.Set(
            new CharacterDisplayModel(skin, Model.UserData, needTokens: false, needLevel: true, needCheckLock: false)
        );
        foreach (var row in _gui.Characters)
            row.Highlight.SetVisible(row.CharacterModel!.CharacterSkin == skin);
        ShowClass(skin);
        ShowButtons(skin);
        ShowTokens(skin);
        ShowSkills(skin);
    }

    private void ShowClass(CharacterSkin skin)
    {
        // The agent's id must have a character asset, as its class is read right after.
        var agent = (CharacterData)AssetDataBase.Instance.GetItemAssetData(DataBaseType.Characters, skin.ID)!;
        if (CharacterClassData.GetCharacterClassData(agent.Class) is not { } agentClass)
            return;

        var name = _localizationService.Localize(agentClass.LocalizationName);
        Fields.Agent_Class.Set(name);
        Fields.Agent_ClassTitle.Set(name);
        Fields.Agent_ClassIcon.Set(_guiService.LoadSpriteAsset(agentClass));
    }

    private void ShowButtons(CharacterSkin skin)
    {
        var isOwned = skin.HasItem();
        var isSelected = skin.ID == Model.UserData.Settings.SelectedCharacter.ID;
        Fields.Agent_OnLocked.SetVisible(!isOwned);
        Fields.Agent_OnSelect.SetVisible(isOwned && !isSelected);
        Fields.Agent_Selected.SetVisible(isOwned && isSelected);

        // An owned agent is priced by its next rank, one not yet owned by its purchase price. An
        // owned agent without a next rank has a null price, which makes canUpgrade false.
        var price = isOwned ? skin.NextSkinLevel?.BalanceReference : skin.BuyPriceBalanceReference;
        var canUpgrade = price != null && Model.UserData.Inventory.HasEnoughResource(price, priceIndex: 0, amount: 1);
        var label = CharacterUpgradePopupController.ButtonTextId(skin);
        Fields.Agent_OnUpgrade.Set(label);
        Fields.Agent_OnUpgrade.SetVisible(canUpgrade);
        Fields.Agent_OnUpgrade.SetState(canUpgrade ? ButtonState.Normal : ButtonState.Disabled);
        Fields.Agent_OnUpgradeDisabled.Set(label);
        // While the agent can level up, this button and the one above exclude each other, so an
        // agent that is too expensive still has a button to press.
        Fields.Agent_OnUpgradeDisabled.SetVisible(!canUpgrade && skin.CanLevelUp);
        Fields.Agent_UpgradeMaxed.SetVisible(!skin.CanLevelUp);
    }

    private void ShowTokens(CharacterSkin skin)
    {
        // Without a next rank, the current rank's price still tells which token belongs to the
        // agent, so that the owned amount can be shown.
        var (token, needed) = (skin.NextSkinLevel ?? skin.CurrentSkinLevel)
            .BalanceReference.GetPrice(0)
            .LastOrDefault(price => _balanceService.Currencies[price.Currency]?.IsCharacterToken() == true);
        var owned = Model.UserData.Inventory.GetItemAmount(token);
        Fields.Agent_TokenProgressLabel.Set(
            skin.CanLevelUp ? UpgradeCost.Format(needed, owned, showsOwned: true) : FormatUtil.FormatNumber(owned, shorten: false)
        );
        // Owning 12 of 30 tokens gives 0.4; without the cast, integer division would give 0. An
        // agent that can't level up gets a full bar, and a need of zero gives an empty one instead
        // of a division by zero.
        Fields.Agent_TokenProgress.Set(
            !skin.CanLevelUp ? 1f
            : needed > 0 ? (float)owned / needed
            : 0f
        );
    }

    /// <summary>Rows are reused, so that the entries keep the names by which tutorials find them.</summary>
    private void ShowSkills(CharacterSkin skin)
    {
        // Drops surplus rows: going from an agent with 4 skills to one with 3 clears the list,
        // while going from 3 to 4 keeps the existing rows.
        if (skin.Abilities.Count < _gui.Skills.Count)
            _gui.Skills.Clear();
        foreach (var (index, skill) in skin.Abilities.Index())
        {
            var row = _gui.Skills[index];
            row.SkillModel = new(
                index,
                skin,
                showUpgradable: skin.IsAbilityUpgradeAllowed(index),
                isProgressVisible: false,
                needUpgradeVFX: true,
                needLevel: true,
                needToCheckLock: true,
                onBackground: skill.HasMoreLevels() ? OnSkill : null
            );
            row.Slot.SceneObject = _gui.SkillContainer.Entries[index];
            row.Slot.UpdateModel(row.SkillModel);
        }
    }
}
