using System.Diagnostics;
using System.Numerics;
using Stage;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;

namespace Benchmarks;

/// <summary>
/// Draws a street of balls by the engine and by bare calls, with the same triangles, picture and sums for each pixel.
/// The two take turns, so that whatever else runs slows both down. Measures nothing without a display.
/// </summary>
internal sealed class PictureRate : IBenchmark
{
    private const int Turns = 5;
    private const int WarmUp = 20;
    private const int Frames = 100;

    public IEnumerable<Figure> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        var ball = BallStreet.MakeBall();
        var bare = new BareStreet(ball);
        var (own, others) = (new List<double>(), new List<double>());
        for (var turn = 0; turn < Turns; turn++)
        {
            FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch, Renderer = new RaylibRenderer() });
            BallStreet.Build(ball);
            Time(() => FrameLoop.Run(Clock.FixedDelta), own);
            FrameLoop.Stop();
            Time(bare.Draw, others);
        }

        yield return new("Picture of 150 balls with 26,000 triangles, median", Median(own), "ms");
        yield return new("The same by bare calls", Median(others), "ms");
        yield return new("Rate against bare calls", Median(others) / Median(own), "times");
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

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
