/*
 * Starts from the store, opens the agents tab and runs the guided purchase of the base class,
 * which replays the steps from LeadToRank if the upgrade popup closes before the purchase
 * succeeds. Completion is recorded before the celebration, so a later start does not ask for a
 * second purchase.
 */
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads from the store to the agents tab, and has the player buy the first agent's second rank.</summary>
public sealed class CharacterUpgradeTutorialBuilder : AgentTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.CharacterUpgrade;

    public override NavigatorTabType DefaultTabRequirement => NavigatorTabType.Store;

    /// <summary>
    /// Index -1 is locked and 0 is the first rank, so 1 is the lowest value that completes this.
    /// </summary>
    public override bool CheckCompletedByClientData => RankIndex > 0;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIStore)).Build();

    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_LevelUp1_Desc", positionY: -277)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonInventory", 0.5f, new(-139, -1123))
            .AddWaitForOpenStep(typeof(GUIInventoryAgents))
            .AddTaskTutorialStep("Disable swipe", DisableAgentSwipe)
            .AddTaskTutorialStep(
                "Waiting for upgrade character",
                BuyIn<GUICharacterUpgradePopup>(
                    LeadToRank(text: null, new(360, -775), buttonDelay: 0.5f),
                    () => WaitForNetworkResponse("inventory/buy_character")
                )
            )
            .AddCompleteStep()
            .AddSteps(Celebrate(typeof(GUICharacterRankUp)))
            .Build();
}
