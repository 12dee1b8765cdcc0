/*
 * Plays the real game against a server and checks what the player sees and owns. The helpers of
 * GameTest move time forward, press keys and read texts from the screen, while the services give
 * the state behind them. Most tests first wait for a run, end it early through ReachAllStars and
 * wait for its result. Describe sums up the player in one value that can be compared before and
 * after.
 */
using Korvat.Core;
using Stage;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameMode;

namespace Talvo.Server.Tests;

/// <summary>The first run of a new player, from the start of the program on.</summary>
public sealed class RunTests : GameTest
{
    [Fact]
    public void What_a_run_has_brought_is_there_after_a_restart_and_the_next_level_waits()
    {
        WaitFor(IsRunning);
        var before = Describe();
        ReachAllStars();
        WaitFor(() => Read("Result") != null);

        var after = Describe();
        // The result on the screen has to name the same number of coins that the inventory has
        // gained.
        Assert.Contains($"+{after.Coins - before.Coins}", Read("Result"));
        Assert.Equal(3, after.Stars);
        Assert.True(after.Experience > before.Experience);
        Assert.Equal(Requests.FirstLevel + 1, after.Level);

        StartAgain();
        WaitFor(IsRunning);
        // Compares stars, level, coins and experience at once, read from the services of the
        // restarted game.
        Assert.Equal(after, Describe());
    }

    [Fact]
    public void A_run_that_ends_while_the_server_is_away_is_booked_once_it_is_back()
    {
        WaitFor(IsRunning);
        // Has to happen before the run ends, so that its result finds no server.
        StopServer();
        ReachAllStars();
        Assert.Equal("Please check your connection!", WaitForNotice());
        // The stars must not appear before the server has booked the run.
        Assert.Equal(0, Describe().Stars);

        BringServerBack();
        Press(KeyCode.Return);
        WaitFor(() => Read("Result") != null);

        Assert.Equal(3, Describe().Stars);
        TakeLostRequests();
    }

    [Fact]
    public void Each_run_costs_energy_and_who_has_none_left_waits_for_more()
    {
        WaitFor(IsRunning);
        var campaign = ServiceLocator.Find<GameModeService>()!.CreateCampaign(Requests.Campaign);
        // Starts at one below the maximum because the current run has already been paid for. With
        // a maximum of 10, left goes from 9 to 0 over ten runs, which end without any help from
        // the player.
        for (var left = campaign.GetMaxEnergy() - 1; left >= 0; left--)
        {
            WaitFor(IsRunning);
            Assert.Equal(left, campaign.GetActualEnergy());
            WaitFor(() => Read("Result") != null);
        }
        Assert.StartsWith("Campaign energy: 0 / 10", WaitForNotice());

        // Lets the time of one refill pass; the next run then uses up this single unit.
        Run(1, ServiceLocator.Find<EnergySystemService>()!.GetEnergyRefillRate());
        Assert.Equal(1, campaign.GetActualEnergy());
        Press(KeyCode.Return);
        WaitFor(IsRunning);
        Assert.Equal(0, campaign.GetActualEnergy());
    }

    [Fact]
    public void Nobody_runs_far_while_the_camera_takes_its_last_look()
    {
        WaitFor(IsRunning);
        var runner = ServiceLocator.Find<GameService>()!._gameLogic!._character;
        var (wonAt, endedAt) = (runner.Distance, 0f);
        ReachAllStars();
        // Keeps the last distance at which the run was still going. If the loop never ran, endedAt
        // would stay 0 and the difference would fall below the range.
        for (; IsRunning(); Run())
            endedAt = runner.Distance;
        Assert.InRange(endedAt - wonAt, 1, 5);

        WaitFor(IsRunning);
        // The next run has to begin at normal speed, whatever the end of the last one did to the
        // clock.
        Assert.InRange(Clock.TimeScale, 0.9f, 1.1f);
    }

    [Fact]
    public void The_run_stands_while_the_player_is_elsewhere()
    {
        WaitFor(IsRunning);
        Run(30);

        HasFocus = false;
        // Gives the game time to react to the lost focus before the score is taken for comparison.
        Run(30);
        var score = Read("Run");
        Run(60);
        Assert.Equal(score, Read("Run"));

        HasFocus = true;
        Run(60);
        Assert.NotEqual(score, Read("Run"));
    }

    [Fact]
    public void A_run_has_its_own_music_over_the_sounds_of_its_city()
    {
        WaitFor(IsRunning);
        Run(120);
        Assert.Equal(["LagoonAmbience", "RunMusic"], HearLoops());

        ReachAllStars();
        WaitFor(() => Read("Result") != null);
        // Leaves time for the sounds of the run to end before listening again.
        Run(120);
        Assert.Equal(["MenuMusic"], HearLoops());
    }

    private static IEnumerable<string> HearLoops()
    {
        List<AudioSource> sources = [];
        Objects.FindAll(sources);
        // Sorted, because the order in which the sources are found does not matter to the tests.
        return sources.Where(source => source.IsPlaying && source.Loops).Select(source => source.Clip!.Name).Order();
    }

    /// <summary>
    /// Reports a distance of 1000 through the event instead of running it; the runner's own
    /// distance does not change by this.
    /// </summary>
    private static void ReachAllStars() => EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);

    /// <summary>
    /// Looks up the user service on each call, because StartAgain would leave a stored one
    /// outdated.
    /// </summary>
    private static (int Stars, uint Level, int Coins, int Experience) Describe()
    {
        var me = ServiceLocator.Find<UserService>()!.Me;
        return (
            me.Progress.GetLevelStars(LevelDifficulty.Normal, Requests.Campaign, Requests.FirstLevel),
            me.Settings.SelectedLevel,
            me.Inventory.GetSoftCurrency(),
            me.Inventory.GetXP()
        );
    }
}
