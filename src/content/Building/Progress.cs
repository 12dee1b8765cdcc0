using System.Diagnostics;

namespace Talvo.Content.Building;

/// <summary>Prints the progress of slow work at most once a second.</summary>
internal sealed class Progress(string what, int count)
{
    private readonly Lock _lock = new();
    private long _lastSaid = Stopwatch.GetTimestamp();
    private int _done;

    /// <summary>Thread-safe.</summary>
    public void Step()
    {
        lock (_lock)
        {
            _done++;
            if (Stopwatch.GetElapsedTime(_lastSaid).TotalSeconds < 1)
                return;
            _lastSaid = Stopwatch.GetTimestamp();
            Console.WriteLine($"{what} … {_done} of {count}");
        }
    }
}
