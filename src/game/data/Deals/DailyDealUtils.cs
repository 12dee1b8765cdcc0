namespace Talvo.Data;

public static class DailyDealUtils
{
    /// <summary>
    /// The how many-th deal of its day a slot shows at a time, from 1. The period and the time of the first one are in hours;
    /// a period of 0 leaves one deal for the whole day.
    /// </summary>
    public static int GetDailyDealUpdateCount(int resetPeriod, int resetTime, DateTime time) =>
        resetPeriod == 0 ? 1 : (time.Hour - resetTime) / resetPeriod + 1;
}
