/*
 * Counts finished steps from several threads under a lock and prints the tally when a second has
 * passed since the last line.
 */
using System.Diagnostics;

namespace Talvo.Content.Building;

/// <summary>Prints the progress of slow work at most once a second.</summary>
internal sealed class ProgressReporter(string description, int count)
{
    private readonly Lock _lock = new();
    private long _lastReport = Stopwatch.GetTimestamp();
    private int _done;

    /// <summary>Thread-safe.</summary>
    public void Step()
    {
        lock (_lock)
        {
            _done++;
            // The final step gets no exception, so work shorter than a second prints nothing.
            if (Stopwatch.GetElapsedTime(_lastReport).TotalSeconds < 1)
                return;
            _lastReport = Stopwatch.GetTimestamp();
            Console.WriteLine($"{description} … {_done} of {count}");
        }
    }
}
