namespace Talvo.Server;

/// <summary>
/// Server time, which never runs backwards, so that no day, refill or event happens twice. It equals the system time unless the system
/// clock was set back; then it continues from its latest value until the system clock catches up.
/// </summary>
internal sealed class ServerClock(TimeProvider systemClock, ServerClock.Reading latest)
{
    /// <summary>A system clock that is behind by less than this counts as correct, and server time waits for it.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(10);

    private readonly Lock _lock = new();

    public Reading Read()
    {
        lock (_lock)
        {
            var system = systemClock.GetUtcNow().UtcTicks;
            var isBehind = latest.ServerTicks - system > Tolerance.Ticks;
            var elapsed = Math.Max(0, system - latest.SystemTicks);
            return latest = new(isBehind ? latest.ServerTicks + elapsed : Math.Max(latest.ServerTicks, system), system);
        }
    }

    /// <summary>The server time and the system time at one moment.</summary>
    public readonly record struct Reading(long ServerTicks, long SystemTicks)
    {
        public DateTime ServerTime => new(ServerTicks, DateTimeKind.Utc);
    }
}
