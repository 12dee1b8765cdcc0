/*
 * Runs warm-up frames, then times 3000 more one by one and reports their median, 99th percentile
 * and mean garbage. The caller must have started the loop and built the scene.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Runs frames of the stage as it stands and tells what one of them costs.</summary>
internal static class FrameTimes
{
    private const int WarmUp = 2000;
    private const int Frames = 3000;

    public static IEnumerable<Figure> Measure(string what, Action? beforeFrame = null)
    {
        for (var i = 0; i < WarmUp; i++)
            Run(beforeFrame);

        // Allocated before the counter is read, so the array does not count as garbage of the
        // frames.
        var times = new double[Frames];
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            times[i] = Run(beforeFrame);
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;

        // Sorting turns positions into percentiles: index 1500 is the median and 2970 the 99th.
        Array.Sort(times);
        yield return new($"Frame of {what}, median", times[Frames / 2], "ms");
        yield return new($"Frame of {what}, 99 of 100 under", times[Frames * 99 / 100], "ms");
        yield return new($"Garbage of a frame of {what}", (double)garbage / Frames, "bytes");
    }

    private static double Run(Action? beforeFrame)
    {
        // Runs outside the timed span, though its allocations do count.
        beforeFrame?.Invoke();
        var start = Stopwatch.GetTimestamp();
        FrameLoop.Run(Clock.FixedDelta);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
