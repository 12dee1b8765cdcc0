/*
 * Turns candidate notifications into the final plan in two passes. MoveIntoDaytime checks each
 * candidate alone and may drop it; SpreadOut then compares the survivors in pairs and enforces the
 * minimum gap. Both passes work on copies whose remaining windows shrink or grow with each move,
 * so a later step knows how far an entry may still go.
 */
using Korvat.Logging;

namespace Talvo.Notifications;

/// <summary>Moves or drops planned notifications so that none fires at night or too soon after another.</summary>
internal static class NotificationLimits
{
    private const int MinHourOfDay = 5;
    private const int MaxHourOfDay = 23;

    /// <summary>Returns the remaining notifications, earliest first.</summary>
    public static List<BalancedLocalNotification> Apply(IEnumerable<BalancedLocalNotification> candidates, int minMinutesBetween)
    {
        // OfType unwraps the nullable results and leaves out the null ones, which are the dropped
        // entries.
        var plan = candidates.Select(MoveIntoDaytime).OfType<BalancedLocalNotification>().ToList();
        // A single entry has no conflicts, so it skips SpreadOut and keeps its time instead of
        // moving to the end of its window.
        return [.. (plan.Count > 1 ? SpreadOut(plan, minMinutesBetween) : plan).OrderBy(entry => entry.LocalTime)];
    }

    /// <summary>Returns null if the entry's window does not reach the daytime.</summary>
    private static BalancedLocalNotification? MoveIntoDaytime(BalancedLocalNotification entry)
    {
        var (time, (title, body, _)) = (entry.LocalTime, entry.Notification);
        if (time.Hour is >= MinHourOfDay and < MaxHourOfDay)
            return entry;
        // An early entry moves by whole hours and keeps its minutes, so 03:20 becomes 05:20. Its
        // backward window becomes 0 so that SpreadOut cannot pull it back before that time.
        var moved =
            time.Hour < MinHourOfDay
                ? entry.MoveBy((MinHourOfDay - time.Hour) * 60) with
                {
                    MaxDifferenceBackwardMinutes = 0,
                }
                : entry with
                {
                    MaxDifferenceForwardMinutes = 0,
                };
        // The move to 05:20 uses 120 minutes: a forward window of 180 leaves 60, but one of 60
        // gives -60 and the entry is dropped.
        if (moved.MaxDifferenceForwardMinutes < 0)
        {
            Log.Debug("removing Noti:\n{0}\n{1} - {2}", time, title, body);
            return null;
        }
        Log.Debug("keeping Noti:\n{0} -> new time: {1}\n{2} - {3}", time, moved.LocalTime, title, body);
        return moved;
    }

    /// <summary>Moves every entry to the end of its window, then resolves conflicts from the latest entry backwards.</summary>
    private static List<BalancedLocalNotification> SpreadOut(List<BalancedLocalNotification> entries, int minMinutesBetween)
    {
        // After this move the whole window lies behind each entry, so conflicts can be solved by
        // moving the earlier entry back.
        var plan = entries
            .Select(entry => entry.MoveBy(entry.MaxDifferenceForwardMinutes))
            .OrderByDescending(entry => entry.LocalTime)
            .ToList();
        for (var later = 0; later < plan.Count - 1; later++)
        for (var earlier = later + 1; earlier < plan.Count; )
        {
            // With a minimum of 60 and entries at 12:00 and 11:40, 40 minutes are missing. A
            // backward window of 45 lets the earlier one move to 11:00 and leaves it 5.
            var missing = minMinutesBetween - (int)(plan[later].LocalTime - plan[earlier].LocalTime).TotalMinutes;
            if (missing <= 0)
                earlier++;
            else if (plan[earlier].MaxDifferenceBackwardMinutes > missing)
            {
                plan[earlier] = plan[earlier].MoveBy(-missing);
                earlier++;
            }
            else if (plan[earlier].Priority < plan[later].Priority)
            {
                // The next entry slides into this index, so its comparisons start again with the
                // entry after it. On equal priority the other branch drops the earlier entry.
                plan.RemoveAt(later);
                earlier = later + 1;
            }
            else
                plan.RemoveAt(earlier);
        }
        return plan;
    }
}
