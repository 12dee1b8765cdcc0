namespace Talvo.Server.Tests;

/// <summary>A clock that only moves when a test sets it.</summary>
public sealed class TestClock(DateTime now) : TimeProvider
{
    public DateTime Now { get; set; } = now;

    public override DateTimeOffset GetUtcNow() => Now;
}
