/*
 * Plays the newcomer's tutorials with the server's tutorial override set to null, where the base
 * constructor had set the full set. A test clears the override either before its first prompt or
 * in the middle of a tutorial just before a restart. It then moves on through PlayUntil,
 * NextPrompt and Follow, and checks the run state, the last score or the saved flags. PlayUntil
 * hands its prompt back unanswered, so a test can inspect, pause or restart at exactly that step.
 */
using Talvo.GUI;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

/// <summary>Plays the tutorials that the balance enables.</summary>
public sealed class EnabledTutorialTests : NewcomerTest
{
    private const int MaxTaps = 10;

    private static int Coins => GameState.Me.Inventory.GetItemAmount((uint)CurrencyType.SoftCurrency);

    [Fact]
    public void After_the_first_run_ten_taps_lead_to_a_result_with_free_choice_and_cost_no_coins()
    {
        Driver.Server.EnabledTutorials = null;
        var (taps, coins) = (0, 0);
        // The loop stops with the results prompt unanswered, because LeaveResult needs that screen
        // to be open still.
        for (var prompt = PlayUntil("Ingame-End"); prompt.Name != "results"; prompt = NextPrompt()!)
        {
            // Gestures made during the run and prompts that only wait are not counted as taps.
            if (prompt.Respond != null && !GameState.IsRunning)
                taps++;
            Assert.True(Coins >= coins, $"{prompt.Name} follows a loss of coins.");
            // The bound follows the last amount seen, so 0, 100, 50 fails at 50 although the
            // player still has more than at the start.
            coins = Coins;
            Follow(prompt);
        }

        Assert.InRange(taps, 1, MaxTaps);
        Assert.NotNull(ServiceLocator.Get<GameMode.EndlessLeaderboardService>().LastScore);
        LeaveResult("OnRestart");
        WaitFor(() => GameState.IsRunning);
        Assert.True(GameState.Run is { DoNotPause: false, DoNotSpawnPowerup: false, NeverShowRevivePopup: false });
    }

    [Fact]
    public void The_first_counted_run_can_be_paused_and_left_and_is_then_asked_for_again()
    {
        Driver.Server.EnabledTutorials = null;
        PlayUntil("FieldTraining2-run");
        var distance = PauseRun();
        Press(KeyCode.Escape);
        WaitFor(() => GameState.Distance > distance);

        PauseRun();
        Driver.Input.Tap(GuiActions.PositionOf("OnMainMenu"));
        WaitForMessage();
        ConfirmMessage();
        Follow(PlayUntil("FieldTraining2-ButtonStart"));

        PlayUntil("FieldTraining2-run");
        PauseRun();
        RestartProgram();
        PlayToFreeHub();

        // One prompt comes before the first run, one after leaving it through the menu, and one
        // after the restart.
        Assert.Equal(3, Prompts.Count(prompt => prompt == "FieldTraining2-ButtonStart"));
        Assert.NotNull(ServiceLocator.Get<GameMode.EndlessLeaderboardService>().LastScore);
        Assert.Equal(AllTutorials, (TutorialType)GameState.Me.Settings.TutorialFlags);
    }

    public static TheoryData<TutorialType> EachTutorial => TutorialChainTests.EachTutorial;

    [Theory]
    [MemberData(nameof(EachTutorial))]
    public void A_player_whose_tutorials_are_switched_off_midway_goes_on_with_the_enabled_ones(TutorialType current)
    {
        Driver.AutoPlay.SkipsCinematics = true;
        // The hyphen keeps "FieldTraining-" from matching "FieldTraining2-run". The prompt stays
        // unanswered, so the restart below interrupts this tutorial.
        PlayUntil($"{current}-");

        Driver.Server.EnabledTutorials = null;
        RestartProgram();
        PlayToFreeHub();

        Assert.Equal(AllTutorials, (TutorialType)GameState.Me.Settings.TutorialFlags);
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GameState.IsRunning);
    }

    /// <summary>Presses the pause key, and returns the distance at which the run stands still.</summary>
    private float PauseRun()
    {
        Press(KeyCode.Escape);
        WaitFor(() => GuiActions.IsOpen(nameof(GUIPause)));
        return GameState.Distance;
    }
}
