using System.Runtime.ExceptionServices;

namespace Stage;

/// <summary>A stretch of time to yield in a routine or to await. It begins anew each time, so one object can serve again and again.</summary>
public sealed class Wait
{
    private readonly float _seconds;
    private readonly bool _isReal;
    private readonly Func<bool>? _condition;
    private ExceptionDispatchInfo? _fault;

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

    /// <summary>Goes on at once where the condition holds already, else it is asked once a frame or more.</summary>
    public static Wait Until(Func<bool> condition) => new(0, condition: condition);

    public WaitAwaiter GetAwaiter() => new(this);

    public async Task AsTask() => await this;

    /// <summary>The time at which a wait that begins now is over.</summary>
    internal double GetDue() => _isReal ? Clock.RealTimeIn(_seconds) : Clock.TimeIn(_seconds);

    internal bool IsOver(int firstFrame, double due)
    {
        if (_condition == null)
            return Clock.FrameCount > firstFrame && (_isReal ? Clock.RealTime : Clock.Time) >= due;
        _fault = null;
        try
        {
            return _condition();
        }
        catch (Exception fault)
        {
            _fault = ExceptionDispatchInfo.Capture(fault);
            return true;
        }
    }

    /// <summary>Whoever waited gets the fault of the condition.</summary>
    internal void ThrowFault() => _fault?.Throw();
}
