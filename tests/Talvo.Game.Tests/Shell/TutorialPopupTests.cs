/*
 * Checks the tutorial popup: the typing of its text, the blackout behind it, the highlight and the
 * taps that it catches. ShowPopup and HidePopup set and clear a single shared instance, which the
 * tests read through Popup. Time is advanced in small, counted steps, because most checks concern
 * a state in the middle of an animation.
 */
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class TutorialPopupTests : ScreenTest
{
    /// <summary>
    /// Valid only between ShowPopup and HidePopup, since the instance is null after hiding.
    /// </summary>
    private static TutorialPopupController Popup => TutorialPopupController.Instance!;

    [Fact]
    public void The_text_is_typed_in_game_time_and_ok_ends_the_wait()
    {
        Finish(
            TutorialPopupController.ShowPopup(
                new("Tutorial_FT2_Desc", positionY: 905, needOkButton: true, needBlackout: true, needAnimation: true)
            )
        );
        var label = Popup.GUI.Fields.DataRow.Description.SceneObject!.Get<TextLabel>()!;
        var closed = Popup.WaitForClose();

        // With the time scale at 0 the steps must not type anything. The whole text is already in
        // the label, but behind a colour tag that makes it transparent.
        Clock.TimeScale = 0;
        Run(10);
        Assert.StartsWith("<color=#0000>Your first run", label.Text);
        Clock.TimeScale = 1;
        // The tag moves behind the visible part: after 0.12 s six characters are shown ("Your f"),
        // and after 0.24 s eleven.
        Run(3, seconds: 0.04f);
        Assert.StartsWith("Your f<", label.Text);
        Run(3, seconds: 0.04f);
        Assert.StartsWith("Your first <", label.Text);
        Assert.False(closed.IsCompleted);

        Tap("OnOK");
        Assert.True(closed.IsCompleted);
        Finish(TutorialPopupController.HidePopup());
        Assert.Null(TutorialPopupController.Instance);
    }

    [Fact]
    public void The_blackout_stays_dark_while_one_popup_replaces_another()
    {
        Finish(
            TutorialPopupController.ShowPopup(new("Tutorial_FT1_Desc", 0, needOkButton: true, needBlackout: true, needAnimation: false))
        );
        // OK ends the wait but does not hide the popup, so it is still there to be replaced.
        Tap("OnOK");
        Run(30);

        var replacing = TutorialPopupController.ShowPopup(new(null, null, needOkButton: false, needBlackout: false, needAnimation: false));
        do
        {
            // The check follows every single step, so even one bright frame between the popups
            // would fail. The new popup asks for no blackout, so the darkness has to last until
            // the exchange is over.
            Run(1);
            Assert.Contains(Popups(), view => view.blackoutRenderer.Color.A > 0.4f);
        } while (!replacing.IsCompleted);
        Assert.Single(Popups());
        Finish(TutorialPopupController.HidePopup());

        // Old and new popup can exist side by side during the exchange, so all of them are
        // searched instead of the shared instance.
        static List<GUITutorialPopup> Popups()
        {
            List<GUITutorialPopup> found = [];
            Objects.FindAll(found);
            return found;
        }
    }

    [Fact]
    public void The_highlight_follows_the_blackout_and_the_popup_takes_the_taps_meant_for_the_menu()
    {
        Resize(540, 960);
        // The position is taken after the resize, since it depends on the window, and before the
        // popup lies over the menu.
        var storeTab = GuiActions.PositionOf("ButtonStore");
        Finish(
            TutorialPopupController.ShowPopup(
                new(description: null, positionY: null, needOkButton: false, needBlackout: false, needAnimation: false)
            )
        );
        var (view, taps) = (Popup.GUI, 0);
        Popup.InputEater!.OnTapped.AddListener(() => taps++);

        Popup.InitHighlightVfx(blackoutDelay: 1, new(410, 100), needAspectScale: true);
        // The delay is 1 s. After 0.9 s nothing may be visible, after 1.15 s the blackout is
        // partly faded in, and after 1.45 s it has its full 0.7 and the highlight appears.
        Run(9, seconds: 0.1f);
        Assert.Equal((false, false, 0), (view.textBubble.IsActive, view.highlight!.IsActive, view.blackoutRenderer.Color.A));
        Run(5, seconds: 0.05f);
        Assert.InRange(view.blackoutRenderer.Color.A, 0.01f, 0.69f);
        Assert.False(view.highlight.IsActive);
        Run(6, seconds: 0.05f);
        Assert.Equal((true, 0.7f), (view.highlight.IsActive, view.blackoutRenderer.Color.A));
        // The expected X is 410 + 122.5 = 532.5, as the aspect scaling shifts the highlight from
        // the given 410 in this window size.
        Assert.Equal(410 + (1370 - 1125) / 2f, view.highlight.Transform.Position.X, tolerance: 1);

        // The tap aims at the store tab underneath, but has to reach the popup's input catcher,
        // and only once.
        Driver.Input.Tap(storeTab);
        Run(10);
        Assert.Equal(1, taps);
        Assert.True(Popup.IsChildOfTutorialPopup(Popup.InputEater));
        Finish(TutorialPopupController.HidePopup());
    }
}
