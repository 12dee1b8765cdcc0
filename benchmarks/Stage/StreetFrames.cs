using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>What one frame of the busy street costs the engine.</summary>
internal sealed class StreetFrames : IBenchmark
{
    private const int WarmUp = 2000;
    private const int Frames = 3000;

    public IEnumerable<Figure> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        for (var i = 0; i < WarmUp; i++)
            FrameLoop.Run(Clock.FixedDelta);

        var times = new double[Frames];
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            FrameLoop.Run(Clock.FixedDelta);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        FrameLoop.Stop();

        Array.Sort(times);
        yield return new("Frame of 2,000 objects, median", times[Frames / 2], "ms");
        yield return new("Frame of 2,000 objects, 99 of 100 under", times[Frames * 99 / 100], "ms");
        yield return new("Garbage of a frame of 2,000 objects", (double)garbage / Frames, "bytes");
    }
}
