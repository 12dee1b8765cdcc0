/*
 * Steps through the navigator, the test tools, stacked messages, a question, the waiting spinner,
 * the splash and the loader, naming a state for each. Run is one ordered script. Message and
 * question tasks are kept, not awaited at once, because they finish when the popup is answered:
 * the state is shown first, then a tap or Escape answers it, and Dismissed waits for the task.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The navigator, and the messages, the question and the spinner over it and over the loader.</summary>
internal sealed class MessageTour : ScreenTour
{
    private const float PopupSettleSeconds = 0.3f;

    protected override async Task Run()
    {
        await Show<GUIMainNavigator>("badges");

        var manager = ServiceLocator.Get<GUIManager>();
        var testTools = await manager.ShowScreenAsync<GUITestToolsPopup>(alignZpos: true);
        await Show<GUITestToolsPopup>("empty", PopupSettleSeconds);
        await manager.CloseScreenAsync(testTools);

        var below = Gui.PopupMessage(Localize(LocalizationKeys.PURCHASEFAILEDNEXTTIMEDELIVERY), needCloseButton: true);
        await Show<GUIInfoPopup>("long", PopupSettleSeconds);
        var above = Gui.PopupMessage(Localize(LocalizationKeys.PURCHASEFAILED), needCloseButton: false);
        await Show<GUIInfoPopup>("stacked-without-button", PopupSettleSeconds);
        // The upper message has no button, so Escape closes it. It must be gone before OnOk is
        // tapped, since that tap is meant for the message below.
        Host.Input.Press(KeyCode.Escape);
        await Dismissed(above);
        await Tap("OnOk");
        await Dismissed(below);

        var question = Gui.ShowYesNoPopup(Localize(LocalizationKeys.NOTIFICATIONQUESTION));
        await Show<GUIYesNoPopup>("question", PopupSettleSeconds);
        await Tap("OnNo");
        await Dismissed(question);

        await Gui.ShowWaitingPopup();
        // The popup's own delay is added to the settle time, as the spinner is not up before it
        // has passed.
        await Show<GUIWaitingPopup>("spinner", WaitingPopupController.WAITING_POPUP_DELAY + PopupSettleSeconds);
        await Gui.CloseWaitingPopup();

        await GameActions.LeaveHub();
        // The splash is instantiated without a controller, so its screenshot is saved directly and
        // the object destroyed by hand.
        var splash = Objects.Instantiate(PackedResources.Load<SceneObject>(GUISplash.ResourcePath)!, manager.SafeArea);
        await Wait.RealSeconds(PopupSettleSeconds);
        await Host.SaveScreenshot($"{nameof(GUISplash)}-start");
        Objects.Destroy(splash);

        DataLoaderController loader = new(new());
        await loader.ShowAsync(alignZpos: true);
        await Show<GUIDataLoader>("no-caption", PopupSettleSeconds);
        var error = Gui.PopupClientError(TalvoClientError.DataLoaderError);
        await Show<GUIInfoPopup>("over-loader", PopupSettleSeconds);
        await Tap("OnOk");
        await Dismissed(error);
        await loader.CloseAsync();
        await Gui.MainNavigator.OnAgency(this);
    }

    /// <summary>
    /// Looks at completion instead of awaiting the popup, so a failed or cancelled task also counts
    /// as dismissed and its exception is not rethrown here.
    /// </summary>
    private static Task Dismissed(Task popup) => Until(() => popup.IsCompleted);
}
