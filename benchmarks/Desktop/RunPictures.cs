/*
 * Collects the time of each rendered frame from the end of RunTo until the runner reaches distance
 * 420, then reports the median and the 95th percentile.
 */
using Talvo.Desktop;
using Talvo.Desktop.Drawing;

namespace Benchmarks;

/// <summary>What a frame of a run takes with its picture. Measures nothing without a display.</summary>
internal sealed class RunPictures : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer);
        var runner = game.RunTo(20);
        List<double> times = [];
        while (runner.Distance < 420)
            times.Add(game.Run());
        // Both results are picked by index, so the list must be sorted first: with 200 times they
        // are at 100 and 190.
        times.Sort();
        yield return new("Frame of a run with its picture, median", times[times.Count / 2], "ms");
        yield return new("The same, 95 of 100 under", times[times.Count * 95 / 100], "ms");
    }
}
