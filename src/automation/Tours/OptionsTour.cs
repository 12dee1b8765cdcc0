/*
 * Goes through the options with the language, redeem and credits popups, then the rating prompt
 * and the age gate. Run leads from one popup to the next by tapping named controls, so each tap
 * relies on the screen the previous one left open. The rating prompt and the age gate are started
 * as tasks and answered by taps, and their completion is awaited before the next one opens.
 */
using Stage;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The options with their popups, the rating prompt and the age gate.</summary>
internal sealed class OptionsTour : ScreenTour
{
    protected override async Task Run()
    {
        var navigator = MainNavigatorController.GetInstance();
        await navigator.OnOptions(this);
        await Show<GUIOptions>("all-on", ShortSettleSeconds);
        await Show<GUIMainNavigator>("no-tab", settleSeconds: 0);
        // Each switch has a separate control for each direction, so the Off and Left taps below
        // undo these three before the language popup opens.
        await TapAll("OnMusicClick", "OnSoundClick", "OnControlRightClick");
        await Show<GUIOptions>("all-off", ShortSettleSeconds);
        await TapAll("OnMusicOffClick", "OnSoundOffClick", "OnControlLeftClick", "OnLanguageClick");
        await Show<GUILanguagePopup>("languages", ShortSettleSeconds);
        await Tap("OnClose");
        await Closed<GUILanguagePopup>();
        await Tap("OnReedemClick");
        await Show<GUIRedeemPopup>("empty", ShortSettleSeconds);
        // A whole invite link is typed, not just its number, to fill the input with a long text.
        Host.Input.Type($"{DeepLinkService.InviteBaseUrl}1234567");
        await Show<GUIRedeemPopup>("long", ShortSettleSeconds);
        // While the player types, a click anywhere only ends the input and reaches no control.
        Host.Input.Tap(default);
        await Wait.RealSeconds(ShortSettleSeconds);
        await TapAll("OnClose", "OnCreditsClick");
        await Credits();
        await navigator.OnAgency(this);
        await RateMe();
        await AgeGate();
    }

    private async Task Credits()
    {
        await Show<GUICredits>("start", ShortSettleSeconds);
        var roll = Find<GUICredits>()!.CreditsText;
        // The scroll position is a share of the maximum: with 4000, this goes to 1000 and the
        // later call to 4000. The waits give the scrolling time to run.
        roll.ScrollTo(new(0, roll.maxContainerPos / 4, 0));
        await Show<GUICredits>("end", settleSeconds: 1.2f);
        roll.ScrollTo(new(0, roll.maxContainerPos, 0));
        await Show<GUICredits>("loop", settleSeconds: 3);
        await Tap("OnCloseClick");
        await Closed<GUICredits>();
    }

    private async Task RateMe()
    {
        // Each round opens a new prompt, as one answer leads to the rating page and the other to
        // the feedback page. OnNo then closes either page, so the second round taps it twice.
        foreach (var (answer, state) in ((string, string)[])[("OnYes", "rating"), ("OnNo", "feedback")])
        {
            var prompt = Gui.ShowRateMe();
            await Show<GUIRateMePopup>("question", ShortSettleSeconds);
            await Tap(answer);
            await Show<GUIRateMePopup>(state, settleSeconds: 0.7f);
            await Tap("OnNo");
            await Until(() => prompt.IsCompleted);
        }
    }

    private async Task AgeGate()
    {
        var gate = GdprAgeSelectController.ShowGdprAndAgeSelect();
        await Show<GUIGdprAgeSelect>("registration", ShortSettleSeconds);
        // Asks for the top end without having to know the slider's range.
        Find<GUIGdprAgeSelect>()!.SceneObject.GetInChildren<GUIAgeSelectSlider>()!.SetValue(float.MaxValue);
        // The box is ticked before OnConfirmClicked, which has to finish the gate's task.
        await Tap("OnConfirmCheckboxClicked");
        await Show<GUIGdprAgeSelect>("maximum", ShortSettleSeconds);
        await Tap("OnConfirmClicked");
        await Until(() => gate.IsCompleted);

        gate = GdprAgeSelectController.ShowAgeSelect();
        await Show<GUIGdprAgeSelect>("changer", ShortSettleSeconds);
        await Tap("OnClose");
        await Until(() => gate.IsCompleted);
    }

    private async Task TapAll(params string[] controls)
    {
        foreach (var control in controls)
            await Tap(control);
    }
}
