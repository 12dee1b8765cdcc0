using System.Numerics;
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Ads;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Notifications;
using Talvo.Player;

namespace Talvo.Tutorials;

/// <summary>Has the player make a second endless run, whose score counts.</summary>
public sealed class FieldTraining2TutorialBuilder : FieldTrainingTutorialBuilderBase
{
    public override TutorialType Type => TutorialType.FieldTraining2;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart", 0.5f, new(0, -900))
            .AddWaitForCloseStep(typeof(GUIAgency))
            .AddSteps(BeginRun())
            .AddTaskTutorialStep("Waiting for sending score", () => WaitForNetworkResponse("endless_event/send_score"))
            .AddCompleteStep()
            .AddWaitForOpenStep(typeof(GUIResultsEndless))
            .AddSteps(LeaveResults(new(150, -1105)))
            .Build();
}
