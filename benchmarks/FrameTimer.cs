/*
 * Advances the scene that the caller has already set up by fixed steps, first untimed and then
 * timed, and returns times in milliseconds and the mean bytes allocated per frame.
 */
using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Warms up the current scene, then measures its frame times and allocations.</summary>
internal static class FrameTimer
{
    private const int WarmUp = 2000;
    private const int Frames = 3000;

    public static (double Median, double Percentile99, double Bytes) Measure()
    {
        for (var i = 0; i < WarmUp; i++)
            FrameLoop.Run(Clock.FixedDelta);

        var times = new double[Frames];
        // Read after the array is created, so that its memory is not counted.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            FrameLoop.Run(Clock.FixedDelta);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Array.Sort(times);
        // Index 1500 is the median and 2970 the 99th percentile.
        return (times[Frames / 2], times[Frames * 99 / 100], (double)allocated / Frames);
    }
}
