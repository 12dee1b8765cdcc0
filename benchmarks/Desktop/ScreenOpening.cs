using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Automation;
using Talvo.Automation.Tours;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GUI;

namespace Benchmarks;

/// <summary>
/// Plays all screen tours and measures the frame in which each view opens for the first time, and the longest frame of paging through the agents. Run it alone, since other benchmarks warm up
/// the JIT. Skipped without a display.
/// </summary>
internal sealed class ScreenOpening : IBenchmark
{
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

    /// <summary>Pages to the last agent, with an empty renderer so that each model is instantiated on the way.</summary>
    private static double MeasureAgentSwitches(MeasuredGame game, GUIManager gui)
    {
        const int framesPerAgent = 40;
        var service = ServiceLocator.Get<GUIService>();
        service.GetCharacterRenderer().Clear();
        game.Finish(service.MainNavigator.OnInventory(sender: null));
        var screen = (InventoryAgentsController)gui.SceneObject.GetInChildren<GUIInventoryAgents>()!.Controller!;
        game.Finish(Frames());

        var longest = 0.0;
        for (var paging = Page(); !paging.IsCompleted; )
            longest = Math.Max(longest, game.Run());
        return longest;

        async Task Page()
        {
            while (screen.FindCurrentCharacterIndex() < service.SortedCharacterSkins.Count - 1)
            {
                await Wait.NextFrame;
                await screen.MoveRight(autoScroll: true);
                await Frames();
            }
        }

        static async Task Frames()
        {
            for (var frame = 0; frame < framesPerAgent; frame++)
                await Wait.NextFrame;
        }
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
