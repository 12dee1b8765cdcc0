using System.Diagnostics;
using Korvat.Core;

namespace Talvo.DevTools;

/// <summary>A named stopwatch that starts when it is created and stops when it is disposed.</summary>
public sealed class ProfileTimer(string name = ProfileTimer.defaultName) : IDisposable
{
    public const string defaultName = "ProfileTimer";

    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();

    public Dispatch<ProfileTimer> Stopped { get; } = new();
    public string Name { get; set; } = name;
    public double ElapsedSeconds => _stopwatch.Elapsed.TotalSeconds;
    public long ElapsedMilliseconds => _stopwatch.ElapsedMilliseconds;
    public long ElapsedTicks => _stopwatch.ElapsedTicks;

    /// <summary>Starts from zero, unless the timer is running.</summary>
    public void Start()
    {
        if (!_stopwatch.IsRunning)
            Reset();
    }

    public void Stop()
    {
        if (!_stopwatch.IsRunning)
            return;
        _stopwatch.Stop();
        Stopped.Raise(this);
    }

    /// <summary>Starts from zero.</summary>
    public void Reset() => _stopwatch.Restart();

    public void Dispose() => Stop();
}
