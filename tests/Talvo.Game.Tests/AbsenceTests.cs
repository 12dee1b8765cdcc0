/*
 * Plays the game through long absences, clock changes and restarts and checks what survives them.
 * The tests wait until the game is idle, start an event, disturb the game and run frames until it
 * has reacted. A restart is recognised by a GameService other than the one remembered before, so
 * each test must take its reference before the disturbance.
 */
using System.Runtime.CompilerServices;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Rendering;

namespace Talvo.Game.Tests;

/// <summary>The player returns after hours, or the system clock is changed.</summary>
public sealed class AbsenceTests : GameTest
{
    private static GameService? Game => ServiceLocator.Find<GameService>();

    [Fact]
    public void A_run_outlasts_an_hour_away_and_the_restart_follows_its_result()
    {
        WaitUntilIdle();
        StartEvent();
        var (game, run) = (Game, GameState.Run);

        LeaveWindow(seconds: 3600);
        Run(100);
        Assert.Same(run, GameState.Run);
        Assert.True(GuiActions.IsOpen(nameof(GUIPause)));

        EndRun();
        LeaveResult("ButtonMainMenu");
        // This also holds while no game exists during the restart, so WaitUntilIdle must follow to
        // reach the new one.
        WaitFor(() => Game != game);
        WaitUntilIdle();
    }

    [Fact]
    public void The_game_does_not_restart_after_an_hour_away_if_the_server_is_not_reachable()
    {
        WaitUntilIdle();
        var game = Game;
        Driver.Server.Stop();

        LeaveWindow(seconds: 3600);
        Run(100);

        // The hour away alone would restart the game; with the server stopped, the same service
        // must still be there after 100 frames.
        Assert.Same(game, Game);
        AssertOnlyConnectionErrors();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_counts_and_the_next_one_starts_although_the_clock_jumps_two_months_ahead_and_back(bool startsBackwards)
    {
        var change = TimeSpan.FromDays(startsBackwards ? -60 : 60);
        WaitUntilIdle();
        for (var jump = 0; jump < 2; jump++)
        {
            var game = Game;
            StartEvent();
            // The clock changes during the run, so that its start and end lie two months apart.
            Clock.SetForward(change);
            Run(10);
            GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.CollectSoftCurrency, 7);
            EndRun();
            var gains = Assert.IsType<GameResultEndless>(WaitForResult()).InventoryChanges!.GetAllChangedItems();
            Assert.Equal(7, gains[(uint)CurrencyType.SoftCurrency]);
            LeaveResult("ButtonMainMenu");
            // A restart is awaited only after a jump ahead. The sign of change flips after each
            // pass, so both cases occur in either order.
            if (change > TimeSpan.Zero)
                WaitFor(() => Game != game);
            WaitUntilIdle();
            change = -change;
        }
        StartEvent();
    }

    [Fact]
    public void The_hub_offers_an_event_after_the_clock_has_jumped()
    {
        WaitUntilIdle();
        foreach (var days in new[] { -60, 60, 60, -60 })
        {
            Clock.SetForward(TimeSpan.FromDays(days));
            Run(100);
            WaitUntilIdle();
            var mode = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
            Assert.True(mode.IsEnabledToPlay());
            // The offered event must still be running by the server's time and end within a week,
            // whichever way the clock has jumped.
            Assert.InRange(mode.GetEndDate() - ServiceLocator.Get<TimeService>().GetServerTime(), TimeSpan.Zero, TimeSpan.FromDays(7));
        }
        StartEvent();
    }

    [Fact]
    public void A_restart_during_the_device_benchmark_unloads_its_scene()
    {
        Driver.Prompts.RunsBenchmark = true;
        WaitFor(() => ServiceLocator.Find<BenchmarkManager>() != null);
        var game = Game;

        // Leaves while the benchmark is active, so that the restart meets its loaded scene.
        LeaveWindow(seconds: 3600);
        WaitFor(() => Game != game);
        WaitUntilIdle();

        Assert.Null(Scenes.Get(BenchmarkManager.SceneName));
    }

    [Fact]
    public void A_restart_releases_the_old_game()
    {
        WaitUntilIdle();
        StartEvent();
        var old = ReferToGame();

        Bootstrapper.RestartGame();
        WaitFor(() => GameState.Run == null);
        WaitUntilIdle();
        Run(10);
        // The first collection finds objects with finalizers, and the second frees them, and what
        // they held, after those have run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        Assert.Empty(old.Where(entry => entry.Value.IsAlive).Select(entry => entry.Key));
    }

    /// <summary>
    /// Without inlining, the strong references end with this method; in the test's own frame they
    /// could keep the old game alive. A run must be active, and the type names, which must differ,
    /// tell which object has leaked.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static Dictionary<string, WeakReference> ReferToGame() =>
        new object[]
        {
            GameState.Run!,
            GameState.Run!._character,
            Game!,
            ServiceLocator.Get<GUIService>().MainNavigator,
            Objects.Find<TalvoAppContext>()!,
        }.ToDictionary(each => each.GetType().Name, each => new WeakReference(each));

    /// <summary>Ends the run inside a frame, because a restart does not cancel awaits that began between frames.</summary>
    private static void EndRun() => MainThread.Post(() => GameState.Run!.EndGame(GameEnd.Normal));

    /// <summary>
    /// Needs the idle hub, where the start button can be tapped, and returns once the run is going.
    /// </summary>
    private void StartEvent()
    {
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GameState.IsRunning);
    }
}
