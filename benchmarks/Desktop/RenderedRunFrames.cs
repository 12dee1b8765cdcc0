/*
 * Times each frame of a run between the end of RunTo and distance 1200, with a new game for each
 * environment, and derives the median, the 95th percentile and the mean allocation per frame from
 * the same frames.
 */
using Talvo.Desktop;
using Talvo.Desktop.Drawing;

namespace Benchmarks;

/// <summary>Measures frame time and allocations of a run in each environment, including rendering. Skipped without a display.</summary>
internal sealed class RenderedRunFrames : IBenchmark
{
    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        foreach (var environment in MeasuredGame.Environments)
        {
            using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer);
            var runner = game.RunTo(200, environment);
            // The capacity is reserved before the allocation counter is read, so up to 10,000
            // recorded times add nothing to the result.
            List<double> times = new(capacity: 10_000);
            var before = GC.GetAllocatedBytesForCurrentThread();
            while (runner.Distance < 1200)
                times.Add(game.Run());
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            times.Sort();
            yield return new($"Rendered frame of a run in {environment}, median", times[times.Count / 2], "ms");
            // Of 1000 sorted times this takes index 950, which leaves 49 after it.
            yield return new($"Rendered frame of a run in {environment}, 95th percentile", times[times.Count * 95 / 100], "ms");
            yield return new($"Allocations per rendered frame of a run in {environment}", (double)allocated / times.Count, "bytes");
        }
    }
}
