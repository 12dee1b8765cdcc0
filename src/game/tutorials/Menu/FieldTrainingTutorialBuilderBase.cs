using System.Numerics;
using Korvat.Core;
using Stage;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Base class of the two tutorials that send the player on an endless run.</summary>
public abstract class FieldTrainingTutorialBuilderBase : TutorialBuilderBase
{
    protected static readonly Vector2 PlayButton = new(0, -808);

    protected static GameLogicBase Run => ServiceLocator.Get<GameService>()._gameLogic!;

    /// <summary>Returns the steps that wait until the player starts the run, and give control of it, without power-ups.</summary>
    protected static Tutorial BeginRun() =>
        ConditionalBuilder
            .AddTaskTutorialStep("Waiting for start of run", WaitForRunStart)
            .AddTaskTutorialStep("Disable Input Validator", DisableInputValidator)
            .AddHidePopupStep()
            .AddWaitForOpenStep(typeof(GUIIngame))
            .AddActionStep("Deactivate powerups", () => Run.DoNotSpawnPowerup = true)
            .Build();

    /// <summary>Returns the steps that lead from the open results to the hub. Another run is not offered, because the tutorials go on.</summary>
    protected static Tutorial LeaveResults(Vector2 buttonPosition) =>
        ConditionalBuilder
            .AddActionStep("Hide restart button", () => FindView<GUIResultsEndless>()?.Fields.DataRow.OnRestart.SetVisible(false))
            .AddTaskTutorialStep("Enable Input validator", EnableInputValidator)
            .AddShowPopupStep(isOverReward: true)
            .AddHighlightStep(typeof(GUIResultsEndless), "ButtonMainMenu", 3, buttonPosition)
            .AddWaitForCloseStep(typeof(GUIResultsEndless))
            .Build();

    /// <summary>
    /// Completes when the player starts a run. The popup and its highlight disappear at once, because loading would stop them in front of the
    /// loading screen.
    /// </summary>
    private static async Task WaitForRunStart()
    {
        var started = EventLocator.Find<GUIEvents>().GameModeStarted;
        Completion raised = new();
        started.AddListener(OnStarted);
        await raised.Task;
        started.RemoveListener(OnStarted);

        void OnStarted()
        {
            TutorialPopupController.Instance?.SetActive(false);
            TargetHighlighter.ReleaseTargets();
            raised.TrySet();
        }
    }
}
