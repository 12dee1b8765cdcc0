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
        var (scripts, stage, _) = RunCourse.Measure(20, 70, new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer);
        yield return new("Frame of a run with its picture", scripts + stage, "ms");
    }
}
