namespace Talvo.Server.Tests;

/// <summary>A clock that only moves when a test sets it.</summary>
public sealed class TestClock(DateTime now) : TimeProvider
{
    private TimeSpan _passed;

    /// <summary>Setting it changes the system clock; real time does not pass.</summary>
    public DateTime Now { get; set; } = now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Pass(TimeSpan time)
    {
        Now += time;
        _passed += time;
    }

    public override DateTimeOffset GetUtcNow() => Now;

    public override long GetTimestamp() => _passed.Ticks;
}
