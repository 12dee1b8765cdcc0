namespace Korvat.Utils;

/// <summary>Unix time in seconds and milliseconds, rounded to the nearest, halves to even. A time of no stated kind is a local one.</summary>
public static class DateTimeUtils
{
    public static long ToUnixTimestamp(DateTime time) => (long)Math.Round(SinceEpoch(time).TotalSeconds);

    public static DateTime FromUnixTimestamp(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static long ToUnixTimestampMS(DateTime time) => (long)Math.Round(SinceEpoch(time).TotalMilliseconds);

    public static DateTime FromUnixTimestampMS(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>Both ends belong to the range.</summary>
    public static bool IsInRange(DateTime input, DateTime min, DateTime max) => min <= input && input <= max;

    private static TimeSpan SinceEpoch(DateTime time) => time.ToUniversalTime() - DateTime.UnixEpoch;
}
