/*
 * Builds the busy street on a frame loop started without setting a Renderer, lets FrameTimer run
 * it and stops the loop before reporting, since the figures are already held in locals.
 */
using Stage;

namespace Benchmarks;

/// <summary>Measures the engine's frame time for the busy street scene.</summary>
internal sealed class EngineFrameTime : IBenchmark
{
    public IEnumerable<Measurement> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        var (median, percentile99, bytes) = FrameTimer.Measure();
        FrameLoop.Stop();

        yield return new("Frame of 2,000 objects, median", median, "ms");
        yield return new("Frame of 2,000 objects, 99th percentile", percentile99, "ms");
        yield return new("Allocations per frame of 2,000 objects", bytes, "bytes");
    }
}
