using System.Globalization;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Server.Downloads;

/// <summary>
/// Assigns dates to weekly content, so that it is available in any year. The authored endless events rotate without gaps, as do the spy
/// missions.
/// </summary>
internal static class LiveCalendar
{
    private const string Start = "startdate";
    private const string End = "enddate";
    private const int WeeksAround = 4;
    private const uint FirstEvent = 0x28_01_02_01;

    /// <summary>Event ids repeat after this many weeks.</summary>
    private const int EventIds = 200;

    /// <summary>The Monday on which week 0 starts.</summary>
    private static readonly DateTime Epoch = new(2024, 1, 1);

    public static int WeekOf(DateTime time) => (int)Math.Floor((time.Date - Epoch).Days / 7.0);

    /// <param name="firstWeek">The week in which the first authored event is open.</param>
    public static void SetDates(JObject balance, int week, int firstWeek)
    {
        var events = Available(balance, TalvoBalanceKeys.LIVE_OPS_ENDLESS);
        if (events.Count > 0)
            balance[TalvoBalanceKeys.LIVE_OPS_ENDLESS][TalvoBalanceKeys.PROTOTYPES] = new JArray(
                Enumerable
                    .Range(week - WeeksAround, 2 * WeeksAround + 1)
                    .Select((each, index) => Event(events[Wrap(each - firstWeek, events.Count)], each, order: index + 1))
            );

        var missions = Available(balance, TalvoBalanceKeys.EPISODE).Where(row => new EpisodeData(row).IsSpyMission()).ToList();
        foreach (var (turn, mission) in missions.Index())
            SetWeek(mission, week + Wrap(turn - week, missions.Count));
    }

    private static JObject Event(JObject authored, int week, int order)
    {
        var row = new JObject(authored, deepCopy: true)
        {
            [TalvoBalanceKeys.ID] = FirstEvent + (uint)Wrap(week, EventIds),
            ["order"] = order,
        };
        SetWeek(row, week);
        return row;
    }

    private static void SetWeek(JObject row, int week)
    {
        row[Start] = Monday(week);
        row[End] = Monday(week + 1);
    }

    private static string Monday(int week) => Epoch.AddDays(7 * week).ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture);

    /// <summary>A modulo that is also non-negative for negative weeks.</summary>
    private static int Wrap(int week, int count) => (week % count + count) % count;

    private static List<JObject> Available(JObject balance, string table) =>
        [
            .. balance[table]
                [TalvoBalanceKeys.PROTOTYPES]
                .AsArray()
                .Where(row => row[TalvoBalanceKeys.IS_AVAILABLE].AsInt(1) == 1)
                .Select(row => row.AsObject()),
        ];
}
