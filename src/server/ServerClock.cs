namespace Talvo.Server;

/// <summary>
/// Server time, which never runs backwards, so that no day, refill or event happens twice. It equals the system time unless the system
/// clock was set back; then it continues from its latest value until the system clock catches up. If the system clock is set back again
/// during that time, server time stops until the system clock has regained the difference, so that repeated changes do not add up.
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
            if (!IsAhead(latest.ServerTicks, system))
                return latest = new(Math.Max(latest.ServerTicks, system), system);
            if (!IsAhead(latest.ServerTicks, latest.SystemTicks))
                return latest = latest with { SystemTicks = system };
            var elapsed = Math.Max(0, system - latest.SystemTicks);
            return latest = new(latest.ServerTicks + elapsed, latest.SystemTicks + elapsed);
        }
    }

    private static bool IsAhead(long server, long system) => server - system > Tolerance.Ticks;

    /// <summary>The server time, and the system time from which it continues.</summary>
    public readonly record struct Reading(long ServerTicks, long SystemTicks)
    {
        public DateTime ServerTime => new(ServerTicks, DateTimeKind.Utc);
    }
}
