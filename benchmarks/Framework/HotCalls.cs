/*
 * Times a service lookup and an event raise over five million calls each, and reports nanoseconds
 * per call along with the bytes allocated by all the calls together.
 */
using System.Diagnostics;
using Korvat.Core;

namespace Benchmarks;

/// <summary>The calls of the framework that the game makes most. Neither may leave garbage.</summary>
internal sealed class HotCalls : IBenchmark
{
    private const int Calls = 5_000_000;

    private int _heard;

    public IEnumerable<Figure> Measure()
    {
        ServiceLocator.Bind<Radio>(BindType.Immediate);
        var message = new Dispatch<int>();
        for (var i = 0; i < 5; i++)
            message.AddListener(this, value => _heard += value);

        return
        [
            .. Measure("Finding a service", () => ServiceLocator.Find<IRadio>()),
            .. Measure("An event with 5 listeners", () => message.Raise(1)),
        ];
    }

    private static IEnumerable<Figure> Measure(string name, Action call)
    {
        // An uncounted full round first, so that JIT compilation and first-use allocations stay
        // out of the figures.
        Repeat(call);
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Repeat(call);
        var time = Stopwatch.GetElapsedTime(start);
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        // The time includes the loop and the delegate call: 50 ms over 5,000,000 calls gives 10
        // ns. Garbage stays a total, so even a rare allocation shows.
        return [new(name, time.TotalNanoseconds / Calls, "ns"), new($"{name}, garbage of {Calls} calls", garbage, "bytes")];
    }

    private static void Repeat(Action call)
    {
        for (var i = 0; i < Calls; i++)
            call();
    }

    private interface IRadio : IService;

    private sealed class Radio : IRadio
    {
        public void Initialize() { }
    }
}
