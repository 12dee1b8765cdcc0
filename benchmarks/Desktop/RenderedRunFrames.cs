using Talvo.Desktop;
using Talvo.Desktop.Drawing;

namespace Benchmarks;

/// <summary>Measures the frame time of a run in each environment, including rendering. Skipped without a display.</summary>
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
            var runner = game.RunTo(20, environment);
            List<double> times = [];
            while (runner.Distance < 420)
                times.Add(game.Run());
            times.Sort();
            yield return new($"Rendered frame of a run in {environment}, median", times[times.Count / 2], "ms");
            yield return new($"Rendered frame of a run in {environment}, 95th percentile", times[times.Count * 95 / 100], "ms");
        }
    }
}
