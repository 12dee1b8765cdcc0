/*
 * Leads from the agents tab to the hub, through one endless run, and back out of its result
 * screen, using BeginRun and LeaveResults from the base class. Score sending is switched off
 * before the run can start and on again after the results have closed, so both steps must stay
 * around the run.
 */
using Korvat.Core;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Explains field training, and has the player make a run whose score is not sent.</summary>
public sealed class FieldTraining1TutorialBuilder : FieldTrainingTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.FieldTraining;

    public override NavigatorTabType DefaultTabRequirement => NavigatorTabType.InventoryAgents;

    public override Tutorial BuildCondition() => ResumeOnAgents();

    /// <summary>
    /// Pausing is disabled only after BeginRun, which has waited for the in-game screen: Run reads
    /// the current game logic when the action executes.
    /// </summary>
    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_FT1_Desc", positionY: -75)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonAgency", 0, new(135, -1123))
            .AddWaitForOpenStep(typeof(GUIAgency))
            .AddShowPopupStep("Tutorial_FT2_Desc", positionY: -75)
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart", 0.5f, PlayButton)
            .AddActionStep("Disable endless sendscore", () => ServiceLocator.Get<EndlessLeaderboardService>().EnabledSendScore = false)
            .AddSteps(BeginRun())
            .AddActionStep("Deactivate pause", () => Run.DoNotPause = true)
            .AddWaitForOpenStep(typeof(GUIResultsEndless))
            .AddCompleteStep()
            .AddSteps(LeaveResults(new(150, -1110)))
            .AddActionStep("Enable endless sendscore", () => ServiceLocator.Get<EndlessLeaderboardService>().EnabledSendScore = true)
            .Build();
}
