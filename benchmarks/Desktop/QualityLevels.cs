using Korvat.Core;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.Rendering;
using static Talvo.Rendering.QualityManager;

namespace Benchmarks;

/// <summary>
/// Compares the frame times of the two quality levels by switching between them during one run in each environment. The target holds for
/// software rendering on two cores: <c>taskset -c 0,1 ./measure QualityLevels</c>. Skipped without a display.
/// </summary>
internal sealed class QualityLevels : IBenchmark
{
    private const int Blocks = 40;
    private const int BlockFrames = 20;

    /// <summary>The first frames after a switch upload textures again.</summary>
    private const int SettlingFrames = 3;

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        foreach (var environment in MeasuredGame.Environments)
        {
            using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer);
            game.RunTo(30, environment);
            List<double> high = [];
            List<double> low = [];
            for (var block = 0; block < Blocks; block++)
                if (block % 2 == 0)
                    high.AddRange(TimeBlock(game, eQualityLevel.High));
                else
                    low.AddRange(TimeBlock(game, eQualityLevel.Low));
            yield return new($"Frame on High in {environment}, median", high.Median(), "ms");
            yield return new($"Frame on Low in {environment}, median", low.Median(), "ms");
            yield return new($"Low as a share of High in {environment}", 100 * low.Median() / high.Median(), "%");
        }
    }

    private static IEnumerable<double> TimeBlock(MeasuredGame game, eQualityLevel level)
    {
        ServiceLocator.Get<QualityManager>().SetQualityLevel(level, applyExpensiveChanges: true);
        return Enumerable.Range(0, SettlingFrames + BlockFrames).Select(_ => game.Run()).ToArray()[SettlingFrames..];
    }
}
