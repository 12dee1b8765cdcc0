using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Has the player make a second endless run, whose score counts. If the score is rejected, another run follows.</summary>
public sealed class FieldTraining2TutorialBuilder : FieldTrainingTutorialBuilderBase
{
    private static readonly Vector2 ResultsButton = new(150, -1105);

    public override TutorialType Type => TutorialType.FieldTraining2;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    public override Tutorial Build() =>
        Builder
            .AddTaskTutorialStep("Waiting for sending score", RunUntilScoreIsAccepted)
            .AddCompleteStep()
            .AddWaitForOpenStep(typeof(GUIResultsEndless))
            .AddSteps(LeaveResults(ResultsButton))
            .Build();

    private async Task RunUntilScoreIsAccepted()
    {
        var (gui, score) = (ServiceLocator.Get<GUIManager>(), WaitForNetworkResponse("endless_event/send_score"));
        await Run();
        while (!score.IsCompleted)
        {
            await LeaveResults(ResultsButton).PerformAsync();
            await BuildCondition().PerformAsync();
            await Run();
        }

        async Task Run()
        {
            await LeadToRun().PerformAsync();
            await Wait.Until(() => score.IsCompleted || gui.IsScreenOpened(typeof(GUIResultsEndless)));
        }
    }

    private static Tutorial LeadToRun() =>
        ConditionalBuilder
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart", 0.5f, PlayButton)
            .AddWaitForCloseStep(typeof(GUIAgency))
            .AddSteps(BeginRun())
            .Build();
}
