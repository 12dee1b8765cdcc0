using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Automation;
using Talvo.Automation.Tours;
using Talvo.Definitions;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GUI;

namespace Benchmarks;

/// <summary>
/// Plays all screen tours and measures the frame in which each view opens for the first time, and the longest frames of paging through
/// the store and the agents. Run it alone, since other benchmarks warm up the JIT. Skipped without a display.
/// </summary>
internal sealed class ScreenOpening : IBenchmark
{
    private const int FramesPerStep = 40;

    /// <summary>Small, so that a software renderer's fill rate does not hide the cost of opening.</summary>
    private static readonly (int Width, int Height) WindowSize = (135, 240);

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;

        window.Resize(WindowSize.Width, WindowSize.Height);
        using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer, player: PreparedPlayer.Veteran);
        var driver = game.Driver;
        driver.Input.Size = WindowSize;
        var gui = ServiceLocator.Get<GUIManager>();
        foreach (var measurement in MeasureStorePages(game))
            yield return measurement;

        HashSet<string> known = [];
        List<string> opened = [];
        gui.ScreenOpened.AddListener(view =>
        {
            if (known.Add(view.GetType().Name))
                opened.Add(view.GetType().Name);
        });

        var tours = PlayTours(new(driver.Input, driver.AutoPlay, driver.Server, SaveScreenshot: _ => Task.CompletedTask));
        while (!tours.IsCompleted)
        {
            var milliseconds = game.Run();
            if (opened.Count > 0)
                yield return new($"First frame of {string.Join(" and ", opened)}", milliseconds, "ms");
            opened.Clear();
        }

        game.Finish(tours);
        yield return new("Longest frame of switching agents", MeasureAgentSwitches(game, gui), "ms");
    }

    /// <summary>The store's sections fill after their page has opened, so the frames that follow count too.</summary>
    private static IEnumerable<Measurement> MeasureStorePages(MeasuredGame game)
    {
        var navigator = ServiceLocator.Get<GUIService>().MainNavigator;
        foreach (var visit in (string[])["first", "second"])
        {
            LongestFrame(game, () => navigator.OnAgency(sender: null));
            yield return Measure("offers", () => navigator.OnStore(sender: null));
            var store = (StoreController)navigator.GuiTabChanger.ActualTab!;
            yield return Measure("currencies", () => store.OnCurrencies(sender: null));
            yield return Measure("briefcases", () => store.OnBriefcases(sender: null));
            yield return Measure(
                "briefcase",
                () => ServiceLocator.Get<GUIService>().ShowMysteryBoxOpen(GameState.Me, (uint)MysteryBoxType.CommonBox, isFree: false, 0)
            );

            Measurement Measure(string page, Func<Task> open) =>
                new($"Longest frame of the store's {page}, {visit} visit", LongestFrame(game, open), "ms");
        }
        LongestFrame(game, () => navigator.OnAgency(sender: null));
    }

    /// <summary>Starts the action within a timed frame, and goes on until its animations are over.</summary>
    private static double LongestFrame(MeasuredGame game, Func<Task> action)
    {
        var longest = 0.0;
        for (var running = Run(); !running.IsCompleted; )
            longest = Math.Max(longest, game.Run());
        return longest;

        async Task Run()
        {
            await Wait.NextFrame;
            await action();
            for (var frame = 0; frame < FramesPerStep; frame++)
                await Wait.NextFrame;
        }
    }

    /// <summary>Pages to the last agent, with an empty renderer so that each model is instantiated on the way.</summary>
    private static double MeasureAgentSwitches(MeasuredGame game, GUIManager gui)
    {
        var service = ServiceLocator.Get<GUIService>();
        service.GetCharacterRenderer().Clear();
        game.Finish(service.MainNavigator.OnInventory(sender: null));
        var screen = (InventoryAgentsController)gui.SceneObject.GetInChildren<GUIInventoryAgents>()!.Controller!;
        LongestFrame(game, () => Task.CompletedTask);

        var longest = 0.0;
        while (screen.FindCurrentCharacterIndex() < service.SortedCharacterSkins.Count - 1)
            longest = Math.Max(longest, LongestFrame(game, () => screen.MoveRight(autoScroll: true)));
        return longest;
    }

    private static async Task PlayTours(TourHost host)
    {
        foreach (var name in ScreenTour.Names)
        {
            // A tour must start within a timed frame.
            await Wait.NextFrame;
            await ScreenTour.Play(name, host);
        }
    }
}
