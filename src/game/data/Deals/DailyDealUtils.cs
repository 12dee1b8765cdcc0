namespace Talvo.Data;

public static class DailyDealUtils
{
    /// <summary>
    /// Returns the 1-based number of the deal that a slot shows at this time of day. Period and first reset are in hours; a period of 0
    /// means one deal per day.
    /// </summary>
    public static int GetDailyDealUpdateCount(int resetPeriod, int resetTime, DateTime time) =>
        resetPeriod == 0 ? 1 : (time.Hour - resetTime) / resetPeriod + 1;
}
