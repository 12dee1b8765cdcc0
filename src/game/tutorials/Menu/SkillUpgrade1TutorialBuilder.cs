/*
 * Runs the base class's guided skill purchase, which starts over if the popup closes too early,
 * then records completion and shows the celebration.
 */
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Has the player unlock the first agent's car.</summary>
public sealed class SkillUpgrade1TutorialBuilder : AgentTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.SkillUpgrade1;

    public override NavigatorTabType DefaultTabRequirement => NavigatorTabType.InventoryAgents;

    /// <summary>
    /// The index is -1 while the skill is locked, so 0 already counts as unlocked.
    /// </summary>
    public override bool CheckCompletedByClientData => SkillLevelIndex >= 0;

    public override Tutorial BuildCondition() => ResumeOnAgents();

    public override Tutorial Build() =>
        Builder
            .AddTaskTutorialStep(
                "Waiting for skill upgrade",
                BuySkillLevel("Tutorial_SkillUpgrade1_Desc", new(230, -535), "Tutorial_SkillUpgrade2_Desc")
            )
            .AddCompleteStep()
            .AddSteps(Celebrate(typeof(GUIAbilityUpgraded)))
            .Build();
}
