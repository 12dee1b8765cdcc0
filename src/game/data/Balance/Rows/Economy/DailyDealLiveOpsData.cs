using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A period in which daily deals are offered.</summary>
public class DailyDealLiveOpsData(JObject row) : BalanceData(row)
{
    public DateTime StartDate { get; } = row.Date("startdate");
    public DateTime EndDate { get; } = row.Date("enddate");
}
