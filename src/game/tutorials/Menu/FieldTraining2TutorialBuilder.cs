using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Has the player make a second endless run, whose score counts.</summary>
public sealed class FieldTraining2TutorialBuilder : FieldTrainingTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.FieldTraining2;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart", 0.5f, PlayButton)
            .AddWaitForCloseStep(typeof(GUIAgency))
            .AddSteps(BeginRun())
            .AddTaskTutorialStep("Waiting for sending score", () => WaitForNetworkResponse("endless_event/send_score"))
            .AddCompleteStep()
            .AddWaitForOpenStep(typeof(GUIResultsEndless))
            .AddSteps(LeaveResults(new(150, -1105)))
            .Build();
}
