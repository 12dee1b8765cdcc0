/*
 * Runs the guided skill purchase, records completion, celebrates, and leads to the hub. There it
 * gives back control by disabling the validator, releasing the highlighted targets and hiding the
 * popup, before level-ups are enabled and handled.
 */
using Korvat.Core;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>The last tutorial: has the player upgrade the car, and leads back to the hub.</summary>
public sealed class SkillUpgrade2TutorialBuilder : AgentTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.SkillUpgrade2;

    public override NavigatorTabType DefaultTabRequirement => NavigatorTabType.InventoryAgents;

    /// <summary>
    /// Unlocking gives index 0, so only 1 or more shows that an upgrade was bought.
    /// </summary>
    public override bool CheckCompletedByClientData => SkillLevelIndex > 0;

    public override Tutorial BuildCondition() => ResumeOnAgents();

    public override Tutorial Build() =>
        Builder
            .AddTaskTutorialStep("Waiting for skill upgrade", BuySkillLevel(tileText: null, new(235, -535), popupText: null))
            .AddCompleteStep()
            .AddSteps(Celebrate(typeof(GUIAbilityUpgraded)))
            .AddShowPopupStep("Tutorial_LevelUp2_Desc", positionY: -75)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonAgency", 0, new(135, -1130))
            .AddWaitForOpenStep(typeof(GUIAgency))
            .AddTaskTutorialStep("Disable Input Validator", DisableInputValidator)
            .AddReleaseStep()
            .AddHidePopupStep()
            .AddTaskTutorialStep("Check Levelup", CheckLevelUp)
            .Build();

    /// <summary>
    /// The step lasts until the task of HandleLevelUp completes; the flag is set before that call.
    /// </summary>
    private static Task CheckLevelUp()
    {
        ServiceLocator.Get<UserService>().EnabledLevelup = true;
        return ServiceLocator.Get<GUIService>().HandleLevelUp(showLevelUp: true);
    }
}
