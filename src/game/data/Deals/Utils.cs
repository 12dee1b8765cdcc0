namespace Talvo.Data;

/// <summary>Helpers for hourly and daily resets.</summary>
public static class Utils
{
    public static int[] ToIntArray(string text, char separator) => Array.ConvertAll(text.Split(separator), int.Parse);

    public static int GetRemainingSecForNextHour(DateTime date) => 3600 - date.Minute * 60 - date.Second;

    public static float GetRemainingSecForNextMidnight(DateTime date) => (float)(date.Date.AddDays(1) - date).TotalSeconds;

    /// <summary>True if a reset falls in the hour of the given time. Period and first reset are in hours.</summary>
    public static bool RequireResetInTime(int resetPeriod, int resetTime, DateTime time) => (time.Hour - resetTime) % resetPeriod == 0;

    /// <summary>Deterministic for a given seed.</summary>
    public static T? GetRandom<T>(IReadOnlyList<T> list, int seed) => list.Count > 0 ? list[new Random(seed).Next(list.Count)] : default;
}
