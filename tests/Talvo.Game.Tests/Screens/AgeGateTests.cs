/*
 * Walks a new player through the age gate in one pass: picks an age, tries to get past without
 * consent, consents, and restarts the program to see that the age was kept.
 */
using System.Numerics;
using Korvat.GUIEngine;
using Talvo.GUI;

namespace Talvo.Game.Tests.Screens;

public sealed class AgeGateTests() : GameTest(PreparedPlayer.New)
{
    private static GUIGdprAgeSelect? Gate => ServiceLocator.Find<GUIManager>()?.OpenAllGUIs.OfType<GUIGdprAgeSelect>().FirstOrDefault();

    [Fact]
    public void A_new_player_is_registered_with_the_chosen_age_only_after_consenting_and_is_not_asked_again()
    {
        WaitFor(() => Gate != null);
        Run(30);
        var handle = GuiActions.PositionOf("SliderHandle");
        Driver.Input.Drag(handle, handle + new Vector2(Screen.Width, 0), frames: 5);
        Run(10);
        Assert.Equal("98+", Gate!.SceneObject.GetInChildren<GUIAgeSelectSlider>()!.ShownValue.Text);

        // The second tap takes the consent back, so neither the disabled button nor the back key
        // may close the gate now.
        Tap("OnConfirmCheckboxClicked");
        Tap("OnConfirmCheckboxClicked");
        Tap("DisabledConfirmButton");
        Press(KeyCode.Escape);
        Run(30);
        Assert.NotNull(Gate);
        Assert.Equal(LocalizationKeys.AGEGATE_AGEISTRUE, Gate.Fields.DataRow.ConsentText.AsString());

        Tap("OnConfirmCheckboxClicked");
        Tap("OnConfirmClicked");
        WaitUntilReady();
        // The slider's last step, shown as 98+, is stored as 99.
        Assert.Equal(99, GameState.Me.Age);

        // No input follows the restart, so the game has to become ready without another answer.
        RestartProgram();
        WaitUntilReady();
        Assert.Equal(99, GameState.Me.Age);
    }

    private void Tap(string name)
    {
        Driver.Input.Tap(GuiActions.PositionOf(name));
        Run(10);
    }
}
