using System.Diagnostics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Automation;
using Talvo.DevTools.Gallery;

namespace Benchmarks;

/// <summary>Measures opening, idling and scrolling on the widget gallery's pages, in the whole game with a null render device.</summary>
internal sealed class GuiScreens : IBenchmark
{
    private const int Openings = 21;
    private const int Frames = 1200;
    private const int DragFrames = 10;
    private const int GlideFrames = 20;

    public IEnumerable<Measurement> Measure()
    {
        using var game = new MeasuredGame(new NullRenderDevice());
        game.Finish(GameActions.LeaveHub());
        // The first page also pays for compiling the GUI engine and for loading the shared sprites and fonts.
        return
        [
            .. MeasureOpening<GalleryControlsController>(game, "Control page"),
            .. MeasureOpening<GalleryCardsController>(game, "Card page"),
            .. MeasureOpening<GalleryTasksController>(game, "Task page"),
            .. MeasureOpening<GalleryRankingController>(game, "List of 200 entries"),
            .. MeasureList(game),
        ];
    }

    /// <summary>An opening lasts from the creation of the controller to the end of the first frame.</summary>
    private static IEnumerable<Measurement> MeasureOpening<TController>(MeasuredGame game, string name)
        where TController : IGUIController
    {
        List<double> times = [];
        List<Renderer> widgets = [];
        while (times.Count < Openings)
        {
            var start = Stopwatch.GetTimestamp();
            var controller = Open<TController>(game);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            ServiceLocator.Get<GUIManager>().SafeArea.SceneObject.GetAllInChildren(widgets);
            game.Finish(controller.CloseAsync());
            game.Run();
        }
        yield return new($"{name}, sprites and labels", widgets.Count, "renderers");
        yield return new($"{name}, first opening", times[0], "ms");
        yield return new($"{name}, median opening", times.Median(), "ms");
    }

    private static IEnumerable<Measurement> MeasureList(MeasuredGame game)
    {
        Open<GalleryRankingController>(game);
        foreach (var (name, drags) in new[] { ("idle", false), ("scrolling", true) })
        {
            RunFrames(game, drags);
            var (times, bytes) = RunFrames(game, drags);
            yield return new($"List of 200 entries, median frame, {name}", times.Median(), "ms");
            yield return new($"List of 200 entries, allocations per frame, {name}", bytes, "bytes");
        }
        yield return new("List of 200 entries, distance scrolled", Objects.Find<GUIScrollListNew>()!.GetScrollablePosition().Y, "units");
    }

    /// <param name="drags">Flicks the list down, and less far back up, so that it moves in every frame.</param>
    private static (List<double> Times, double Bytes) RunFrames(MeasuredGame game, bool drags)
    {
        var times = new List<double>(Frames);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            if (drags && frame % (DragFrames + GlideFrames) == 0)
                game.Input.Drag(new(270, 450), new(270, frame % 120 < 60 ? 650 : 300), DragFrames);
            times.Add(game.Run());
        }
        return (times, (double)(GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames);
    }

    private static TController Open<TController>(MeasuredGame game)
        where TController : IGUIController
    {
        var controller = GUIController.Create<TController>(new GalleryModel());
        game.Finish(controller.ShowAsync(alignZpos: true));
        game.Run();
        return controller;
    }
}
