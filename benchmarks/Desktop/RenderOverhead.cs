using System.Diagnostics;
using Stage;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;

namespace Benchmarks;

/// <summary>
/// Draws the sphere scene with the engine and with direct Raylib calls, using the same triangles, texture and shading. The two alternate so
/// that background load affects both equally. Skipped without a display.
/// </summary>
internal sealed class RenderOverhead : IBenchmark
{
    private const int Rounds = 5;
    private const int WarmUp = 20;
    private const int Frames = 100;

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        var ball = SphereScene.CreateSphere();
        var bare = new RaylibSphereScene(ball);
        var (own, others) = (new List<double>(), new List<double>());
        for (var turn = 0; turn < Rounds; turn++)
        {
            FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch, Renderer = new RaylibRenderer() });
            SphereScene.Build(ball);
            Time(() => FrameLoop.Run(Clock.FixedDelta), own);
            FrameLoop.Stop();
            Time(bare.Draw, others);
        }

        yield return new("Frame of 150 spheres with 26,000 triangles, median", own.Median(), "ms");
        yield return new("The same with direct Raylib calls", others.Median(), "ms");
        yield return new("Frame rate relative to direct Raylib calls", others.Median() / own.Median(), "times");
    }

    private static void Time(Action draw, List<double> times)
    {
        for (var frame = -WarmUp; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            draw();
            Raylib_cs.Raylib.SwapScreenBuffer();
            if (frame >= 0)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
