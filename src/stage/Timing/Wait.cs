using System.Runtime.ExceptionServices;

namespace Stage;

/// <summary>A delay or condition to yield in a coroutine or to await. It restarts on each use, so an instance can be reused.</summary>
public sealed class Wait
{
    private readonly float _seconds;
    private readonly bool _isReal;
    private readonly Func<bool>? _condition;
    private ExceptionDispatchInfo? _exception;

    private Wait(float seconds, bool isReal = false, Func<bool>? condition = null)
    {
        _seconds = seconds;
        _isReal = isReal;
        _condition = condition;
    }

    public static Wait NextFrame { get; } = new(0);
    public static Wait EndOfFrame { get; } = new(0);

    /// <summary>In scaled time, at least until the next frame.</summary>
    public static Wait Seconds(float seconds) => new(seconds);

    /// <summary>In real time, at least until the next frame.</summary>
    public static Wait RealSeconds(float seconds) => new(seconds, isReal: true);

    /// <summary>Completes immediately if the condition is already true; otherwise polls it at least once per frame.</summary>
    public static Wait Until(Func<bool> condition) => new(0, condition: condition);

    public WaitAwaiter GetAwaiter() => new(this);

    public async Task AsTask() => await this;

    /// <summary>The time at which a wait that starts now ends.</summary>
    internal double GetDue() => _isReal ? Clock.RealTimeIn(_seconds) : Clock.TimeIn(_seconds);

    internal bool IsOver(int firstFrame, double due)
    {
        if (_condition == null)
            return Clock.FrameCount > firstFrame && (_isReal ? Clock.RealTime : Clock.Time) >= due;
        _exception = null;
        try
        {
            return _condition();
        }
        catch (Exception exception)
        {
            _exception = ExceptionDispatchInfo.Capture(exception);
            return true;
        }
    }

    /// <summary>Rethrows the condition's exception, if any, to the waiting code.</summary>
    internal void ThrowIfFailed() => _exception?.Throw();
}
