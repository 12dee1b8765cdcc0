using Stage;

namespace Benchmarks;

/// <summary>What one frame of the busy street costs the engine.</summary>
internal sealed class StreetFrames : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        var (median, nearlyAll, bytes) = FrameTimer.Measure();
        FrameLoop.Stop();

        yield return new("Frame of 2,000 objects, median", median, "ms");
        yield return new("Frame of 2,000 objects, 99 of 100 under", nearlyAll, "ms");
        yield return new("Garbage of a frame of 2,000 objects", bytes, "bytes");
    }
}
