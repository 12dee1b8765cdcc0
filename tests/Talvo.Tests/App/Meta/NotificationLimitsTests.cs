/*
 * Checks how NotificationLimits.Apply moves or drops notifications to keep them out of the night
 * and at least 30 minutes apart.
 */
using Talvo.Notifications;

namespace Talvo.Tests.App;

public sealed class NotificationLimitsTests
{
    /// <summary>Each candidate is its time, its priority, and the minutes by which it may move later and earlier.</summary>
    [Theory]
    [InlineData("03:40 1 60 0", "")]
    [InlineData("03:40 1 150 0", "05:40")]
    [InlineData("03:40 1 150 0, 12:00 1 0 0", "06:10 12:00")]
    [InlineData("23:15 1 60 0, 12:00 1 0 0", "12:00 23:15")]
    [InlineData("12:00 1 0 25, 12:10 1 0 0", "11:40 12:10")]
    [InlineData("12:00 1 0 20, 12:10 1 0 0", "12:10")]
    [InlineData("12:00 1 0 20, 12:10 2 0 0", "12:00")]
    [InlineData("11:50 3 0 0, 12:00 1 0 0, 12:10 2 0 0", "12:00")]
    [InlineData("12:00 1 0 0, 12:30 1 0 0", "12:00 12:30")]
    public void Notifications_avoid_the_night_and_each_other(string candidates, string expected)
    {
        // 03:40 is dropped if it may move by only 60 minutes, but with 150 it reaches the morning.
        // Of two that are too close and cannot move far enough, the one with the lower priority
        // number stays, and at equal priority the later one. A gap of exactly 30 minutes is
        // allowed.
        var plan = NotificationLimits.Apply(
            from candidate in candidates.Split(", ")
            let parts = candidate.Split(' ')
            select new BalancedLocalNotification(
                default,
                DateTime.UnixEpoch + TimeSpan.Parse(parts[0]),
                int.Parse(parts[1]),
                int.Parse(parts[2]),
                int.Parse(parts[3])
            ),
            minMinutesBetween: 30
        );

        // Nothing is sorted here, so the plan itself has to be in order of time.
        Assert.Equal(expected, string.Join(' ', plan.Select(entry => $"{entry.LocalTime:HH:mm}")));
    }
}
