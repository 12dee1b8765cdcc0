/*
 * Tests the tutorial popup at three levels: the parser for the duration prefix, the controller fed
 * directly with lists of texts, and a first campaign run that opens the popup by itself. The timed
 * tests advance the game with RunFor and then read the label named Text, so their waits depend on
 * the durations written into the texts.
 */
using Talvo.GUI;
using static Talvo.Tutorials.IngameTutorialStep;

namespace Talvo.Game.Tests.Hud;

public sealed class TutorialPopupTests : HudTest
{
    /// <summary>
    /// A valid prefix is cut off, with a comma read as the decimal separator, so [1,5] gives 1.5. A
    /// bracket that is empty, unclosed, not at the start or followed by nothing leaves the text
    /// whole with 2.5 seconds, while the non-numeric [x] gives 0.
    /// </summary>
    [Fact]
    public void A_number_in_brackets_is_the_duration_of_a_text()
    {
        (string Source, string Text, float Seconds)[] cases =
        [
            ("[4]Run", "Run", 4),
            ("[1,5]Run", "Run", 1.5f),
            ("[x]Run", "[x]Run", 0),
            ("[]Run", "[]Run", 2.5f),
            ("[4]", "[4]", 2.5f),
            ("[4 Run", "[4 Run", 2.5f),
            ("Run [4] m", "Run [4] m", 2.5f),
        ];

        Assert.All(cases, test => Assert.Equal((test.Text, test.Seconds), IngameTutorialPopupController.ParseTimeParam(test.Source)));
    }

    [Fact]
    public void A_closing_bubble_skips_blank_texts_and_responds_after_the_last()
    {
        var popup = new IngameTutorialPopupController(
            new([(1, "[1]One"), (2, " "), (3, "[1]Two"), (1, "")], Input.None, false, AutoClose: true)
        );
        var response = popup.WaitForResponse();

        // The blank text takes no time: after 1.5 s One is over and Two is half done. The next 0.7
        // s makes 2.2 s, past the end of Two at 2 s.
        RunFor(1.5f);
        Assert.Equal(("Two", false), (TextOf("Text"), response.IsCompleted));
        RunFor(0.7f);
        Assert.True(response.IsCompleted);

        Finish(popup.CloseAsync());
        response = new IngameTutorialPopupController(new(1, "", autoClose: true)).WaitForResponse();
        RunFor(0.1f);
        Assert.True(response.IsCompleted);
    }

    [Fact]
    public void A_dialog_waits_for_continue_and_a_hiding_bubble_for_its_gesture()
    {
        var popup = new IngameTutorialPopupController(new([(1, "One"), (2, "Two")], Input.None, AutoHide: false, AutoClose: false));
        var response = popup.WaitForResponse();
        RunFor(5);
        Tap("OnContinue");
        Assert.Equal(("Two", false), (TextOf("Text"), response.IsCompleted));
        Tap("OnContinue");
        Assert.True(response.IsCompleted);

        response = popup.WaitForResponse();
        popup.SetDialog([(1, "Jump"), (1, "Good")], autoHide: true);
        popup.SetDialog([], autoHide: true);
        popup.SetInputAnim(Input.Up);
        // Three seconds exceed the default of 2.5, so Jump can only remain because it waits for
        // its gesture.
        RunFor(3);
        Assert.Equal(("Jump", true, false), (TextOf("Text"), IsShown("Up"), response.IsCompleted));
        Finish(popup.HideInputAnim());
        Finish(response);
        RunFor(0.5f);
        Assert.Equal(("Good", false), (TextOf("Text"), IsShown("Up")));
    }

    [Fact]
    public void The_first_run_with_a_gadget_explains_it_in_a_bubble_that_closes_itself()
    {
        GameState.Me.Settings.SelectedCharacter.Abilities[0].SetLevel(0);
        Finish(GameActions.StartCampaign());

        WaitFor(IsOpen<GUIIngameTutorialPopup>);
        Assert.StartsWith("Double-click", TextOf("Text"));

        RunFor(4.3f);
        Assert.DoesNotContain(TextsOf("Text"), text => text.StartsWith("Double-click"));
    }
}
