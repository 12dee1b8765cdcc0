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
        for (var prompt = PlayUntil("Ingame-End"); prompt.Name != "results"; prompt = NextPrompt()!)
        {
            if (prompt.Respond != null && !GameState.IsRunning)
                taps++;
            Assert.True(Coins >= coins, $"{prompt.Name} follows a loss of coins.");
            coins = Coins;
            Follow(prompt);
        }

        Assert.InRange(taps, 1, MaxTaps);
        Assert.NotNull(ServiceLocator.Get<GameMode.EndlessLeaderboardService>().LastScore);
        LeaveResult("OnRestart");
        WaitFor(() => GameState.IsRunning);
        Assert.True(GameState.Run is { DoNotPause: false, DoNotSpawnPowerup: false, NeverShowRevivePopup: false });
    }

    public static TheoryData<TutorialType> EachTutorial => TutorialChainTests.EachTutorial;

    [Theory]
    [MemberData(nameof(EachTutorial))]
    public void A_player_whose_tutorials_are_switched_off_midway_goes_on_with_the_enabled_ones(TutorialType current)
    {
        Driver.AutoPlay.SkipsCinematics = true;
        PlayUntil($"{current}-");

        Driver.Server.EnabledTutorials = null;
        RestartProgram();
        PlayToFreeHub();

        Assert.Equal(AllTutorials, (TutorialType)GameState.Me.Settings.TutorialFlags);
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GameState.IsRunning);
    }
}
