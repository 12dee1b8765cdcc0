using System.Diagnostics;

namespace Talvo.Content.Building;

/// <summary>Says how far slow work is, once a second. Quick work stays silent.</summary>
internal sealed class Progress(string what, int count)
{
    private readonly Lock _lock = new();
    private long _lastSaid = Stopwatch.GetTimestamp();
    private int _done;

    /// <summary>Any thread.</summary>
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
