/*
 * Carries the input of the skill upgrade popup and finds the skill by its index in the agent's
 * list.
 */
using Korvat.GUIEngine;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <param name="UpgradeableItem">The gadget, vehicle or talent behind the skill.</param>
public sealed record AbilityUpgradePopupModel(
    UserData UserData,
    CharacterSkin CharacterSkin,
    int AbilityIndex,
    UpgradeableItem? UpgradeableItem
) : IGUIModel
{
    /// <summary>
    /// AbilityIndex must be a valid position in the agent's Abilities.
    /// </summary>
    public ISkinAbility SkinAbility => CharacterSkin.Abilities[AbilityIndex];
    public GameDataKind AbilityKind => BalanceUtils.GetGameDataKind(SkinAbility.BalanceReference.ID);
}
