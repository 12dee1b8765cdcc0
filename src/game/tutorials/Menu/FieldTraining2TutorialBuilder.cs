using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>
/// Has the player make endless runs until the server has accepted a score. As the last tutorial, it tells the way to the missions, and leaves
/// the choice on the result screen to the player.
/// </summary>
public sealed class FieldTraining2TutorialBuilder : FieldTrainingTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.FieldTraining2;

    private bool IsLast => ServiceLocator.Get<TutorialService>().IsLast(Type);

    private static Tutorial LeaveResults() => LeaveResults(new(150, -1105));

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    public override Tutorial Build() =>
        Builder
            .AddTaskTutorialStep("Waiting for sending score", PlayUntilScoreIsSent)
            .AddCompleteStep()
            .AddWaitForOpenStep(typeof(GUIResultsEndless))
            .AddSteps(IsLast ? ConditionalBuilder.Build() : LeaveResults())
            .Build();

    /// <summary>
    /// Guides the player into runs until the server accepts a score. The next attempt starts on the result screen if the server has rejected
    /// the score, and on the hub if the player has left the run.
    /// </summary>
    private Task PlayUntilScoreIsSent()
    {
        var (gui, menus) = (ServiceLocator.Get<GUIManager>(), ServiceLocator.Get<GUIService>());
        var steps = ConditionalBuilder
            .AddTaskTutorialStep("Enable Input validator", EnableInputValidator)
            .AddTaskTutorialStep("Leave refused run", () => HasResults() ? LeaveResults().PerformAsync() : Task.CompletedTask)
            .AddShowPopupStep(IsLast ? "Tutorial_FT3_Desc" : null, positionY: -75)
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart", 0.5f, PlayButton)
            .AddSteps(BeginRun())
            .Build();
        return RepeatUntil(WaitForNetworkResponse("endless_event/send_score"), steps, () => HasResults() || menus.IsInMenus);

        bool HasResults() => gui.IsScreenOpened(typeof(GUIResultsEndless));
    }
}
