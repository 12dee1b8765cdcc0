using System.Diagnostics;
using Stage;

namespace Benchmarks;

/// <summary>Simulates ten minutes of the busy street scene at a fixed step, twice, and checks that the results match.</summary>
internal sealed class LongSimulation : IBenchmark
{
    private const int Frames = 10 * 60 * 50;

    public IEnumerable<Measurement> Measure()
    {
        var (first, seconds) = Run();
        var (second, _) = Run();
        yield return new("Ten minutes of 2,000 objects", seconds, "s");
        yield return new("Differences between two runs of them", first == second ? 0 : 1, "runs");
    }

    private static (string Outcome, double Seconds) Run()
    {
        var start = Stopwatch.GetTimestamp();
        FrameLoop.Start(new() { TestClock = DateTime.UnixEpoch });
        BusyStreet.Build();
        for (var i = 0; i < Frames; i++)
            FrameLoop.Run(Clock.FixedDelta);
        var outcome = BusyStreet.Describe();
        FrameLoop.Stop();
        return (outcome, Stopwatch.GetElapsedTime(start).TotalSeconds);
    }
}
