/*
 * Takes the player to the agents tab and then hands over to the base class: LeadToRank supplies
 * the steps to the buy button, BuyIn replays them until WaitForUnlock completes, and Celebrate
 * follows the rank-up screen. Completion is recorded between purchase and celebration.
 */
using Korvat.Core;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads to the agents tab, and has the player unlock the first agent.</summary>
public sealed class CharacterUnlockTutorialBuilder : AgentTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.CharacterUnlock;

    /// <summary>
    /// The index is -1 while the agent is locked, so 0, the first rank, already counts as
    /// completed.
    /// </summary>
    public override bool CheckCompletedByClientData => RankIndex >= 0;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    /// <summary>
    /// Swiping is disabled before the guided purchase begins.
    /// </summary>
    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_CharacterUnlock1_Desc", positionY: -300)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonInventory", 0.5f, new(-140, -1130))
            .AddWaitForOpenStep(typeof(GUIInventoryAgents))
            .AddTaskTutorialStep("Disable swipe", DisableAgentSwipe)
            .AddTaskTutorialStep(
                "Waiting for unlock transaction",
                BuyIn<GUICharacterUpgradePopup>(LeadToRank("Tutorial_CharacterUnlock2_Desc", new(350, -770), buttonDelay: 0), WaitForUnlock)
            )
            .AddCompleteStep()
            .AddSteps(Celebrate(typeof(GUICharacterRankUp)))
            .Build();

    private static Task WaitForUnlock() => WaitForTransaction(ServiceLocator.Get<InventoryService>(), "inventory/buy_character");
}
