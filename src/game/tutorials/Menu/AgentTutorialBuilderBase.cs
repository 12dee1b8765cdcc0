using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Tutorials;

/// <summary>Base class of the tutorials that buy a rank or a skill level for the first agent.</summary>
public abstract class AgentTutorialBuilderBase : TutorialBuilderBase
{
    /// <summary>The position of the main button in every popup of the agents tab.</summary>
    protected static readonly Vector2 PopupButton = new(0, -785);

    private const uint SkillId = 0x0F030103;

    /// <summary>-1 while the agent is locked.</summary>
    protected static int RankIndex => Agent?.CurrentLevelIndex ?? -1;

    /// <summary>-1 while the skill is locked.</summary>
    protected static int SkillLevelIndex => Agent?.GetAbilityById(SkillId)?.CurrentLevelIndex ?? -1;

    private static CharacterSkin? Agent => Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Rennik1);

    /// <summary>Returns the steps that lead to the button that buys the next rank.</summary>
    protected static Tutorial LeadToRank(string? text, Vector2 openerPosition, float buttonDelay) =>
        ConditionalBuilder
            .AddShowPopupStep(text, positionY: -75)
            .AddHighlightStep(typeof(GUIInventoryAgents), "CharacterUpgradableButton", 0.5f, openerPosition)
            .AddWaitForOpenStep(typeof(GUICharacterUpgradePopup))
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUICharacterUpgradePopup), "Button", buttonDelay, PopupButton)
            .Build();

    /// <summary>Returns a task that leads the player to the skill's next level until it is bought.</summary>
    protected static Func<Task> BuySkillLevel(string? tileText, Vector2 tilePosition, string? popupText) =>
        BuyIn<GUIAbilityUpgradePopup>(
            ConditionalBuilder
                .AddShowPopupStep(tileText, positionY: -75)
                .AddHighlightStep(typeof(GUIInventoryAgents), "SkillPrefab(Clone)2", 0.5f, tilePosition)
                .AddWaitForOpenStep(typeof(GUIAbilityUpgradePopup))
                .AddShowPopupStep(popupText, positionY: 905)
                .AddHighlightStep(typeof(GUIAbilityUpgradePopup), "UpgradeableComponent", 0.75f, PopupButton)
                .Build(),
            () => WaitForNetworkResponse("inventory/upgrade_item")
        );

    /// <summary>
    /// Returns a task that plays the steps until the purchase succeeds. The popup closes after a refusal, so they start over then.
    /// </summary>
    /// <param name="steps">The steps that open the popup and highlight its button.</param>
    protected static Func<Task> BuyIn<TPopup>(Tutorial steps, Func<Task> waitForPurchase)
        where TPopup : GUIScreen =>
        () =>
        {
            var gui = ServiceLocator.Get<GUIManager>();
            return RepeatUntil(waitForPurchase(), steps, hasFailed: () => !gui.IsScreenOpened(typeof(TPopup)));
        };

    /// <summary>
    /// Returns the steps that wait for the celebration of a purchase, and point at its button when its animation is over.
    /// </summary>
    protected static Tutorial Celebrate(Type view) =>
        ConditionalBuilder
            .AddWaitForOpenStep(view)
            .AddHidePopupStep()
            .AddShowPopupStep(isOverReward: true)
            .AddHighlightStep(view, "ButtonOk", 2.75f, PopupButton)
            .AddWaitForCloseStep(view)
            .Build();
}
