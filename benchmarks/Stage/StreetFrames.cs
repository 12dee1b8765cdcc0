/*
 * Measures only once the caller enumerates the result: it starts the frame loop on a fixed test
 * clock, builds the scene, takes the timings, and stops the loop before yielding the first figure.
 */
using Stage;

namespace Benchmarks;

/// <summary>Measures the engine's frame time for the busy street scene.</summary>
internal sealed class StreetFrames : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        var (median, nearlyAll, bytes) = FrameTimer.Measure();
        FrameLoop.Stop();

        yield return new("Frame of 2,000 objects, median", median, "ms");
        yield return new("Frame of 2,000 objects, 99th percentile", nearlyAll, "ms");
        yield return new("Allocations per frame of 2,000 objects", bytes, "bytes");
    }
}
