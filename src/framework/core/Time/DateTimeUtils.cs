namespace Korvat.Utils;

/// <summary>Unix time in seconds and milliseconds, rounded half to even. A DateTime of unspecified kind is treated as local.</summary>
public static class DateTimeUtils
{
    public static long ToUnixTimestamp(DateTime time) => (long)Math.Round(SinceEpoch(time).TotalSeconds);

    public static DateTime FromUnixTimestamp(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static long ToUnixTimestampMS(DateTime time) => (long)Math.Round(SinceEpoch(time).TotalMilliseconds);

    public static DateTime FromUnixTimestampMS(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>Both bounds are inclusive.</summary>
    public static bool IsInRange(DateTime input, DateTime min, DateTime max) => min <= input && input <= max;

    private static TimeSpan SinceEpoch(DateTime time) => time.ToUniversalTime() - DateTime.UnixEpoch;
}
