namespace Talvo.Server;

/// <summary>
/// Server time, which never runs backwards, so that no day, refill or event happens twice. It equals the system time unless the system
/// clock was set back; then it continues from its latest value until the system clock catches up. If the system clock is set back again
/// during that time, only the time that passes while the server runs counts until the system clock has regained the difference. So repeated
/// changes do not add up, and a system clock that restarts at the same date every day does not stop server time.
/// </summary>
internal sealed class ServerClock(TimeProvider systemClock, ServerClock.Reading latest)
{
    /// <summary>A system clock that is behind by less than this counts as correct.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(10);

    private readonly Lock _lock = new();

    /// <summary>The timestamp of the latest reading. A change of the system clock does not affect it.</summary>
    private long _timestamp = systemClock.GetTimestamp();

    public Reading Read()
    {
        lock (_lock)
        {
            var system = systemClock.GetUtcNow().UtcTicks;
            var timestamp = systemClock.GetTimestamp();
            var elapsed = Math.Max(0, systemClock.GetElapsedTime(_timestamp, timestamp).Ticks);
            _timestamp = timestamp;
            if (!IsAhead(latest.ServerTicks, system))
                return latest = new(Math.Max(latest.ServerTicks + elapsed, system), system);
            var reached = IsAhead(latest.ServerTicks, latest.SystemTicks) ? latest.SystemTicks : system;
            elapsed = Math.Max(elapsed, system - reached);
            return latest = new(latest.ServerTicks + elapsed, reached + elapsed);
        }
    }

    private static bool IsAhead(long server, long system) => server - system > Tolerance.Ticks;

    /// <summary>The server time, and the system time from which it continues.</summary>
    public readonly record struct Reading(long ServerTicks, long SystemTicks)
    {
        public DateTime ServerTime => new(ServerTicks, DateTimeKind.Utc);
    }
}
