using System.Diagnostics;
using Stage;

namespace Talvo.Automation;

/// <summary>
/// Prints the memory of the process after each round of a long play, and checks that it neither grows nor exceeds its limit.
/// </summary>
internal sealed class MemoryCheck
{
    /// <summary>Allowed growth. The size of JIT-compiled code and of the software renderer's buffers varies by about this much.</summary>
    private const long ToleranceMegabytes = 25;

    private long? _afterFirstRound;

    /// <param name="limit">The megabytes that the process may have held at any time.</param>
    /// <exception cref="InvalidOperationException">The process holds, or has held, too much memory.</exception>
    public void Check(int limit)
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        using var process = Process.GetCurrentProcess();
        var (now, peak) = (process.WorkingSet64 >> 20, process.PeakWorkingSet64 >> 20);
        Console.WriteLine($"After {Clock.Time / 60:0} minutes: {now} MB, at most {peak} MB");
        _afterFirstRound ??= now;
        if (peak > limit)
            throw new InvalidOperationException($"The process held {peak} MB; the limit is {limit}.");
        if (now > _afterFirstRound + ToleranceMegabytes)
            throw new InvalidOperationException($"The process holds {now} MB, after {_afterFirstRound} in the first round.");
    }
}
