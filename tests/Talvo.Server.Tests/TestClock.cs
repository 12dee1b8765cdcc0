namespace Talvo.Server.Tests;

/// <summary>Stands still unless a test moves it.</summary>
public sealed class TestClock(DateTime now) : TimeProvider
{
    public DateTime Now { get; set; } = now;

    public override DateTimeOffset GetUtcNow() => Now;
}
