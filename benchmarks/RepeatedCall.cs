/*
 * Times a loop of calls and divides by their number, as one call is too short for the clock. For
 * example, 50 ms in all gives 10 ns per call, including the loop and delegate overhead.
 */
using System.Diagnostics;

namespace Benchmarks;

/// <summary>Times a very short call by repeating it, and counts its allocations.</summary>
internal static class RepeatedCall
{
    private const int Calls = 5_000_000;

    public static IEnumerable<Measurement> Measure(string name, Action call)
    {
        // An untimed round first, so that initial JIT compilation and one-time setup stay out of
        // the figures.
        Repeat(call);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Repeat(call);
        var time = Stopwatch.GetElapsedTime(start);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        return [new(name, time.TotalNanoseconds / Calls, "ns"), new($"{name}, allocations in {Calls} calls", allocated, "bytes")];
    }

    private static void Repeat(Action call)
    {
        for (var i = 0; i < Calls; i++)
            call();
    }
}
