/*
 * Turns each event of the tutorial run into popup texts, gestures and changes to the run.
 * ShowIngameTutorialStep and OnIngameTutorialEvent start ShowIngameTutorialPopup without awaiting
 * it, so it works alongside the run. Start must come first, since it creates the popup that the
 * later texts reuse, and End closes it and completes the step.
 */
using Stage;
using Talvo.GUI;
using static Talvo.Tutorials.IngameTutorialStep;
using static Talvo.Tutorials.IngameTutorialStep.Events;

namespace Talvo.Tutorials;

/// <content>The texts and gestures that the popup shows for each event.</content>
public sealed partial class TutorialServiceIngame
{
    /// <summary>Seconds for which a revived runner is protected; short enough to meet the next obstacle.</summary>
    private const float ProtectionTime = 1;

    /// <summary>One popup serves the whole run.</summary>
    private IngameTutorialPopupController? _ingameTutorialPopup;

    private IngameTutorialPopupController Popup =>
        _ingameTutorialPopup ?? throw new InvalidOperationException("The track of the tutorial run must begin with the Start trigger.");

    /// <param name="delay">Seconds of game time to wait first.</param>
    public async Task ShowIngameTutorialPopup(IngameTutorialStep.Events tutorialEvent, float delay)
    {
        if (delay > 0)
            await Wait.Seconds(delay);
        switch (tutorialEvent)
        {
            case Start:
                await OpenPopup();
                break;
            case DialogVehicleMode:
                // Shows no text. Clearing the event keeps it from counting as the one in progress.
                _currentTutorialEvent = None;
                break;
            case Die:
                await ShowDeath();
                break;
            case End:
                await EndRun();
                break;
            case DialogGarage:
                Run.ShowGadgetDisplay(false);
                goto default;
            default:
                Popup.SetDialog(GetTutorialText(tutorialEvent), autoHide: true);
                await WaitForGesture(GetGesture(tutorialEvent));
                break;
        }
    }

    private Task OpenPopup()
    {
        Run._character.CharacterControl!.DefaultProtectionTime = ProtectionTime;
        // The field is set before the popup has finished opening, so a trigger that arrives
        // meanwhile already finds it.
        _ingameTutorialPopup = new(new(GetTutorialText(Start), Input.None, AutoHide: true, AutoClose: false));
        return _ingameTutorialPopup.ShowAsync(alignZpos: true);
    }

    private async Task WaitForGesture(Input gesture)
    {
        // Events without a gesture have not paused the run on their way here, so there is nothing
        // to resume.
        if (gesture == Input.None)
            return;
        Popup.SetInputAnim(gesture);
        await Popup.WaitForResponse();
        Run.ResumeTutorial();
    }

    private async Task ShowDeath()
    {
        // A death arrives through OnIngameTutorialEvent, which does not pause the run, so the
        // pause happens here.
        Run.PauseTutorial();
        Popup.SetDialog(GetTutorialText(Die), autoHide: false);
        await Popup.WaitForResponse();
        // ShowIngameTutorialStep ignores a trigger equal to the current event. Without this reset,
        // the revived runner would get no prompt on meeting the same trigger again.
        _currentTutorialEvent = None;
        Run.TutorialRevive();
    }

    private async Task EndRun()
    {
        // Without a popup there is nothing to show or close, but the step below must still
        // complete.
        if (_ingameTutorialPopup is { } popup)
        {
            popup.SetDialog(GetTutorialText(End), autoHide: false);
            // The popup closes only when the vehicle mode has ended and the player has responded,
            // in either order.
            await Task.WhenAll(Run.ForceEndVehicleMode(), popup.WaitForResponse());
            await popup.CloseAsync();
        }
        _ingameTutorialPopup = null;
        // Releases PerformAsync, which has been waiting since the run started.
        _taskCompletionSource.TrySet();
        _gameService._gameLogic?.OnTutorialEnded();
    }
}
