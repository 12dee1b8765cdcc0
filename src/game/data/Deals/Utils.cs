namespace Talvo.Data;

/// <summary>The arithmetic of what changes by the hour or by the day.</summary>
public static class Utils
{
    public static int[] ToIntArray(string text, char separator) => Array.ConvertAll(text.Split(separator), int.Parse);

    public static int GetRemainingSecForNextHour(DateTime date) => 3600 - date.Minute * 60 - date.Second;

    public static float GetRemainingSecForNextMidnight(DateTime date) => (float)(date.Date.AddDays(1) - date).TotalSeconds;

    /// <summary>Whether something that changes every so many hours, first at an hour of the day, changes in the hour of a time.</summary>
    public static bool RequireResetInTime(int resetPeriod, int resetTime, DateTime time) => (time.Hour - resetTime) % resetPeriod == 0;

    /// <summary>The same seed picks the same item.</summary>
    public static T? GetRandom<T>(IReadOnlyList<T> list, int seed) => list.Count > 0 ? list[new Random(seed).Next(list.Count)] : default;
}
