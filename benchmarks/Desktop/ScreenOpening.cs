using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Automation;
using Talvo.Automation.Tours;
using Talvo.Definitions;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GameLogic;
using Talvo.GUI;

namespace Benchmarks;

/// <summary>
/// Measures the longest frame from each tap until the view has settled: through the store and the agents, into a run in each environment
/// and back, and along all screen tours. Run it alone, since other benchmarks warm up the JIT. Skipped without a display.
/// </summary>
/// <remarks>
/// Left out are the tours' layout checks, the loading of the tours' detached runs, and the test clock's wait for requests and files, during
/// which the real game goes on drawing.
/// </remarks>
internal sealed class ScreenOpening : IBenchmark
{
    private const float SettleSeconds = 1;

    /// <summary>The window is small, so that a software renderer's fill rate does not hide the cost of opening.</summary>
    private static readonly (int Width, int Height) WindowSize = (135, 240);

    /// <summary>The window size at which memory is measured.</summary>
    private static readonly (int Width, int Height) FullSize = (540, 960);

    private readonly OrderedDictionary<string, double> _longestFrames = [];
    private MeasuredGame _game = null!;

    /// <summary>The longest frame since the last call of <see cref="Record"/>.</summary>
    private double _longest;

    private static GUIService Gui => ServiceLocator.Get<GUIService>();

    private static GUIManager Views => ServiceLocator.Get<GUIManager>();

    private static bool IsLoading => Views.IsScreenOpened(typeof(GUILoading));

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            return [];

        window.Resize(WindowSize.Width, WindowSize.Height);
        using var game = _game = new(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer, player: PreparedPlayer.Veteran);
        game.Input.Size = WindowSize;
        Step("the hub after start-up", () => Task.CompletedTask);
        VisitStore();
        SwitchAgents();
        foreach (var environment in MeasuredGame.Environments)
            PlayRun(environment);
        PlayTours();
        List<Measurement> frames = [.. _longestFrames.Select(step => new Measurement($"Longest frame of {step.Key}", step.Value, "ms"))];

        window.Resize(FullSize.Width, FullSize.Height);
        game.Input.Size = FullSize;
        PlayRun(GameEnvironmentType.Venice);
        return [.. frames, new("Process memory after all menus and runs", Environment.WorkingSet / (1024.0 * 1024), "MB")];
    }

    private void VisitStore()
    {
        Step("the store's offers", () => Gui.MainNavigator.OnStore(sender: null));
        var store = (StoreController)Gui.MainNavigator.GuiTabChanger.ActualTab!;
        Step("the store's currencies", () => store.OnCurrencies(sender: null));
        Step("the store's briefcases", () => store.OnBriefcases(sender: null));
        Step("a briefcase", () => Gui.ShowMysteryBoxOpen(GameState.Me, (uint)MysteryBoxType.CommonBox, isFree: false, 0));
    }

    private void SwitchAgents()
    {
        Step("the agents", () => Gui.MainNavigator.OnInventory(sender: null));
        var screen = (InventoryAgentsController)Views.SceneObject.GetInChildren<GUIInventoryAgents>()!.Controller!;
        while (screen.FindCurrentCharacterIndex() < Gui.SortedCharacterSkins.Count - 1)
            Step("switching agents", () => screen.MoveRight(autoScroll: true));
        Step("returning to the hub", () => Gui.MainNavigator.OnAgency(sender: null));
    }

    /// <summary>Starts the run as the game does, behind its loading screen, and leaves it as the pause screen does.</summary>
    private void PlayRun(GameEnvironmentType environment)
    {
        var starting = InNextFrame(() =>
            FreeRuns.Start(environment, mood: 0, (CharacterSkinType)GameState.Me.Settings.SelectedCharacter.ID)
        );
        RunUntil(() => IsLoading);
        Record("opening the loading screen");
        while (IsLoading)
        {
            var hadHud = Views.IsScreenOpened(typeof(GUIIngame));
            RunFrame();
            Record(hadHud == Views.IsScreenOpened(typeof(GUIIngame)) ? "building a run behind the loading screen" : "opening the HUD");
        }
        Step("the start of a run", () => starting);
        Step(
            "leaving a run",
            async () =>
            {
                GameState.Run!.EndGame(GameEnd.Aborted);
                await Wait.Until(() => GameState.IsInMenus);
            }
        );
    }

    /// <summary>Plays the screen tours and attributes each frame time to the view of the next screenshot.</summary>
    private void PlayTours()
    {
        var driver = _game.Driver;
        var host = new TourHost(driver.Input, RecordView) { ChecksLayout = false };
        foreach (var name in ScreenTour.Names)
        {
            var tour = InNextFrame(() => ScreenTour.Play(name, host));
            while (!tour.IsCompleted)
            {
                var (longest, wasLoading) = (_longest, IsLoading);
                RunFrame();
                if (wasLoading || IsLoading)
                    _longest = longest;
            }
            _game.Finish(tour);
            Record("returning to the hub");
        }

        Task RecordView(string screenshot)
        {
            Record(screenshot.Split('-')[0]);
            return Task.CompletedTask;
        }
    }

    private void Step(string name, Func<Task> action)
    {
        var step = InNextFrame(async () =>
        {
            await action();
            await Wait.RealSeconds(SettleSeconds);
        });
        RunUntil(() => step.IsCompleted);
        _game.Finish(step);
        Record(name);
    }

    /// <summary>Starts the action within a timed frame.</summary>
    private static async Task InNextFrame(Func<Task> action)
    {
        await Wait.NextFrame;
        await action();
    }

    private void RunUntil(Func<bool> condition)
    {
        while (!condition())
            RunFrame();
    }

    private void RunFrame()
    {
        TrackedWork.Await();
        var milliseconds = _game.Run();
        _longest = Math.Max(_longest, milliseconds);
    }

    private void Record(string name)
    {
        _longestFrames[name] = Math.Max(_longestFrames.GetValueOrDefault(name), _longest);
        _longest = 0;
    }
}
