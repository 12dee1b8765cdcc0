/*
 * Turns the balance settings and the state of events and deals into candidates, which
 * BuildBalancedLocalNotifications joins and hands to NotificationLimits. The planners share one
 * UTC time, and each yields nothing when its switches are off or its event or deal is missing.
 * They ignore each other's times, because the limits settle conflicts afterwards. Plan is the
 * common last step: it adds the localized text and converts the time to the player's zone.
 */
using Korvat.Core;
using Talvo.GameMode;

namespace Talvo.Notifications;

/// <content>The candidate notifications, before the limits apply. Times are UTC; windows are in minutes.</content>
public partial class TalvoLocalNotificationService
{
    /// <summary>Minimum time between leaving the game and a reminder to come back.</summary>
    private const int QuietMinutes = 30;
    /// <summary>
    /// Slots are numbered from 1, so PlanFreeDeals looks at slots 1 to 6.
    /// </summary>
    private const int DealSlots = 6;

    private static bool HasJoinedEvent => ServiceLocator.Get<EndlessLeaderboardService>().IsJoinedToActiveEvent();

    /// <summary>
    /// Drops fractions of a minute, and is negative if the second time comes first.
    /// </summary>
    private static int MinutesBetween(DateTime from, DateTime to) => (int)(to - from).TotalMinutes;

    /// <summary>
    /// With 4 hours, 3 repeats, now at 10:00 and latest at 17:00, the reminders fall at 10:30 and
    /// 14:30, and 18:30 is cut. Their forward windows are 240 and 150 minutes, so neither can move
    /// past latest.
    /// </summary>
    private IEnumerable<BalancedLocalNotification> PlanLeaderboardChallenges(DateTime now)
    {
        if (
            !IsOn(NotificationParameter.SwitchChallangeLEaderBoard)
            || !HasJoinedEvent
            || _balanceService!.GetActiveEndlessEventInTime(now) is not { } running
        )
            return [];
        var hours = GetRow(NotificationParameter.ChallangeLeaderBoardTriggerHours)?.Value ?? 0;
        // Without an interval the repeats would share one time, so only one is planned. Max guards
        // Range, which throws on a negative count.
        var count = hours == 0 ? 1 : Math.Max(0, GetInt(NotificationParameter.ChallangeLeaderBoardTriggerRepeateTimes));
        var latest = running.EndDate.AddMinutes(-GetInt(NotificationParameter.ChallangeLeaderBoardBeforeTimeLeftMinutes));
        return Enumerable
            .Range(0, count)
            .Select(i => now.AddHours(i * hours).AddMinutes(QuietMinutes))
            .TakeWhile(time => time < latest)
            .Select(time =>
                Plan(
                    LocalNotificationChannel.Event,
                    NotificationLocalizations.LEADERBOARD_CHALLENGED,
                    time,
                    priority: 3,
                    forward: Math.Min(MinutesBetween(time, latest), (int)hours * 60)
                )
            );
    }

    private IEnumerable<BalancedLocalNotification> PlanEventEnd(DateTime now)
    {
        if (
            !IsOn(NotificationParameter.SwitchEventEndsSoonNotification)
            || !HasJoinedEvent
            || _balanceService!.GetActiveEndlessEventInTime(now) is not { } running
        )
            yield break;
        var time = running.EndDate.AddMinutes(-GetInt(NotificationParameter.EventEndsSoonTriggerBeforeEventEndsMinutes));
        // If the warning time has already passed, no reminder is planned.
        if (time > now)
            yield return Plan(LocalNotificationChannel.Event, NotificationLocalizations.EVENT_ENDS_SOON, time, priority: 1, backward: 60);
    }

    /// <summary>
    /// Does not check HasJoinedEvent, so players who skipped the running event also hear of the
    /// next one. Without a running event or a successor it yields nothing.
    /// </summary>
    private IEnumerable<BalancedLocalNotification> PlanNewEvent(DateTime now)
    {
        if (
            IsOn(NotificationParameter.SwitchNewEventAvailable)
            && _balanceService!.GetActiveEndlessEventInTime(now) is { } running
            && _balanceService.LiveOpsEndless.GetNext(running) is { } next
        )
            yield return Plan(
                LocalNotificationChannel.Event,
                NotificationLocalizations.NEW_EVENT,
                next.StartDate,
                priority: 1,
                forward: Math.Min(120, MinutesBetween(now, running.EndDate))
            );
    }

    private IEnumerable<BalancedLocalNotification> PlanFreeDeals(DateTime now)
    {
        // Picks the open free deal that ends first; MinBy gives null when no slot has one.
        var deal = Enumerable
            .Range(1, DealSlots)
            .Select(ServiceLocator.Get<DailyDealService>().GetDailyDealBySlot)
            .Where(deal => deal is { IsFree: true, Expired: false, IsBought: false })
            .MinBy(deal => deal!.EndDate);
        if (deal is null)
            yield break;
        var earliest = now.AddMinutes(QuietMinutes);
        // Fires when the current deal ends, but not before the quiet time is over.
        if (IsOn(NotificationParameter.SwitchNewFreeDeal))
            yield return Plan(
                LocalNotificationChannel.Generic,
                NotificationLocalizations.NEW_FREE_DEALS,
                deal.EndDate > earliest ? deal.EndDate : earliest,
                priority: 2,
                forward: 30
            );
        var expiring = deal.EndDate.AddMinutes(-GetInt(NotificationParameter.TriggerOfferExpiresMinutes));
        // The backward window stops at the end of the quiet time. With now at 10:00, a deal ending
        // at 12:00 and a trigger of 80 minutes, this fires at 10:40 and may move 10 minutes
        // earlier.
        if (IsOn(NotificationParameter.SwitchFreeDealExpiring) && earliest <= expiring)
            yield return Plan(
                LocalNotificationChannel.Generic,
                NotificationLocalizations.FREE_DEALS_EXPIRING,
                expiring,
                priority: 2,
                backward: Math.Min(30, MinutesBetween(earliest, expiring))
            );
    }

    /// <summary>
    /// The time must not be of kind Local, or ConvertTimeFromUtc throws. The conversion comes
    /// before the limits because they judge the hour of the player's day.
    /// </summary>
    private BalancedLocalNotification Plan(
        LocalNotificationChannel channel,
        string bodyId,
        DateTime time,
        int priority,
        int forward = 0,
        int backward = 0
    ) => new(SetupNotification(channel, bodyId), TimeZoneInfo.ConvertTimeFromUtc(time, TimeZone), priority, forward, backward);
}
