using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo;

/// <summary>A daily deal slot as the balance configures it. Shared by the client and the server.</summary>
/// <param name="ResetPeriod">The length of a deal's time window, in hours.</param>
/// <param name="ResetTime">The hour of the day at which the first window starts.</param>
public sealed record DailyDealSlot(int Number, int ResetPeriod, int ResetTime, bool IsFree)
{
    private const int FreeSlots = 3;

    /// <summary>The time windows of a day. The start hour is inclusive, the end hour exclusive.</summary>
    public IEnumerable<(int UpdateCount, int StartHour, int EndHour)> Windows =>
        from hour in Enumerable.Range(0, TimeSpan.HoursPerDay)
        group hour by GetUpdateCount(DateTime.MinValue.AddHours(hour)) into hours
        select (hours.Key, hours.First(), hours.Last() + 1);

    /// <summary>Returns the number of the time window that contains the given time.</summary>
    public int GetUpdateCount(DateTime time) => DailyDealUtils.GetDailyDealUpdateCount(ResetPeriod, ResetTime, time);

    public static List<DailyDealSlot> ReadAll(BalanceService balance)
    {
        var periods = Read(General.DailyDealResetPeriod);
        var hasResetTime = balance.General.ContainsKey(General.DailyDealResetTime);
        _ = int.TryParse(hasResetTime ? balance.General[General.DailyDealResetTime].StringValue : "", out var resetTime);
        return
        [
            .. Read(General.DailyDealGroups)
                .Select((number, index) => new DailyDealSlot(number, periods[index], resetTime, index < FreeSlots)),
        ];

        int[] Read(General setting) =>
            Array.ConvertAll(balance.General[setting].StringValue.Split(',', StringSplitOptions.RemoveEmptyEntries), int.Parse);
    }
}
