using Stage;

namespace Benchmarks;

/// <summary>What one frame of the busy street costs the engine.</summary>
internal sealed class StreetFrames : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        foreach (var figure in FrameTimes.Measure("2,000 objects"))
            yield return figure;
        FrameLoop.Stop();
    }
}
