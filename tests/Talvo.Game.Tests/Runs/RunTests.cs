/*
 * Plays the campaign with a new player and checks what a run leaves behind: rewards, energy,
 * pause, closing camera and music. PlayCampaign brings the game into a run, ReachAllStars wins it
 * by raising one event, and WaitForResult waits for the submitted result. Progress takes a
 * snapshot of the player, and two snapshots can be compared because they are value tuples.
 */
using Korvat.GUIEngine;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests.Runs;

/// <summary>The first run of a new player, from the start of the program on.</summary>
public sealed class RunTests : GameTest
{
    [Fact]
    public void Rewards_and_the_next_level_survive_a_restart()
    {
        PlayCampaign();
        var before = Progress();
        ReachAllStars();
        WaitForResult();

        var after = Progress();
        var rewards = Assert.IsType<GameResult>(GameState.Result).InventoryChanges!.GetAllChangedItems();
        // The coins announced in the result must equal the difference in the inventory, so none
        // are shown but not paid.
        Assert.Equal(after.Coins - before.Coins, rewards[(uint)CurrencyType.SoftCurrency]);
        Assert.Equal(3, after.Stars);
        Assert.True(after.Experience > before.Experience);
        Assert.Equal(RequestBodies.FirstLevel + 1, after.Level);

        // Otherwise the hub would claim the new player level after the restart.
        Finish(ServiceLocator.Get<XPSystemService>().LevelUp());
        WaitFor(() => !ServiceLocator.Get<UserService>().CanLevelUp());
        // Taken again, because claiming the level may have changed the progress that the restart
        // must preserve.
        after = Progress();
        RestartProgram();
        PlayCampaign();
        Assert.Equal(after, Progress());
    }

    [Fact]
    public void Each_run_costs_energy_and_none_starts_without_it()
    {
        PlayCampaign();
        var campaign = ServiceLocator.Get<GameModeService>().CreateCampaign(RequestBodies.Campaign);
        // The first pass continues the run started above, as it expects only one energy to be
        // gone. With a maximum of 5 the passes expect 4, 3, 2, 1 and 0.
        for (var left = campaign.GetMaxEnergy() - 1; left >= 0; left--)
        {
            PlayCampaign();
            Assert.Equal(left, campaign.GetActualEnergy());
            // Only the last run is won. The earlier ones end by themselves.
            if (left == 0)
                ReachAllStars();
            WaitForResult();
        }
        LeaveResult("OnRestart");
        WaitFor(() => GuiActions.IsOpen(nameof(GUIOutOfEnergy)));
        var gui = ServiceLocator.Get<GUIManager>();
        // The order matters: the start screen must lie below, so that closing the notice leads
        // back to it.
        Assert.Equal([typeof(GUIStartLevel), typeof(GUIOutOfEnergy)], gui.OpenAllGUIs.TakeLast(2).Select(view => view.GetType()));

        Run(30);
        Press(KeyCode.Escape);
        WaitFor(() => gui.ActualGuiScreen is GUIStartLevel);

        // A single frame as long as one refill interval, which must give exactly one energy.
        Run(1, ServiceLocator.Get<EnergySystemService>().GetEnergyRefillRate());
        Assert.Equal(1, campaign.GetActualEnergy());
        PlayCampaign();
        Assert.Equal(0, campaign.GetActualEnergy());
    }

    [Fact]
    public void The_closing_camera_move_ends_before_the_track_that_was_cleared_for_the_winner()
    {
        PlayCampaign();
        var runner = GameState.Run!._character;
        var (wonAt, endedAt) = (runner.Distance, 0f);
        ReachAllStars();
        // Notes the distance before each frame, so the last value is the one just before the run
        // ended.
        for (; GameState.IsRunning; Run())
            endedAt = runner.Distance;
        Assert.InRange(endedAt - wonAt, 5, 20);

        PlayCampaign();
        // The next run must go at normal speed again, so no change of the time scale may outlast
        // the closing move.
        Assert.InRange(Clock.TimeScale, 0.9f, 1.1f);
    }

    [Fact]
    public void The_run_pauses_when_the_window_loses_focus_until_the_player_resumes()
    {
        PlayCampaign();
        Run(30);

        Driver.Input.HasFocus = false;
        // The frames before the reading let the pause take effect, so the distance can be compared
        // exactly.
        Run(30);
        var distance = GameState.Distance;
        Run(60);
        Assert.Equal(distance, GameState.Distance);

        Driver.Input.HasFocus = true;
        Run(60);
        // The focus alone must not resume the run. Only the key press below does.
        Assert.Equal(distance, GameState.Distance);

        Press(KeyCode.Escape);
        WaitFor(() => GameState.Distance > distance);
    }

    [Fact]
    public void A_run_plays_its_own_music_over_the_ambience()
    {
        PlayCampaign();
        Run(120);
        // The names are sorted, so the ambience comes second with Chase but first with Rooftops.
        // One of these two tunes must play.
        Assert.Matches("^(Chase, LagoonAmbience|LagoonAmbience, Rooftops)$", PlayingLoops());

        ReachAllStars();
        WaitForResult();
        Run(120);
        Assert.Equal("Hideout", PlayingLoops());
    }

    private static string PlayingLoops()
    {
        List<AudioSource> sources = [];
        Objects.FindAll(sources);
        // A loop that plays twice appears twice in the text, so the comparisons also catch doubled
        // music.
        return string.Join(", ", sources.Where(source => source.IsPlaying && source.Loops).Select(source => source.Clip!.Name).Order());
    }

    /// <summary>
    /// Raises a distance far beyond what the goals need, so the run is won without being played.
    /// </summary>
    private static void ReachAllStars() => EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);

    private static (int Stars, uint Level, int Coins, int Experience) Progress()
    {
        var me = GameState.Me;
        return (
            me.Progress.GetLevelStars(LevelDifficulty.Normal, RequestBodies.Campaign, RequestBodies.FirstLevel),
            me.Settings.SelectedLevel,
            me.Inventory.GetSoftCurrency(),
            me.Inventory.GetXP()
        );
    }
}
