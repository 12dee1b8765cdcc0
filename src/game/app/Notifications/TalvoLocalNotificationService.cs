/*
 * Rebuilds the queue from the balance settings whenever focus is lost, and leaves the sending to
 * the base class. OnFocusChanged starts ScheduleLocalNotifications, which fills the queue with the
 * limited plan; the base then cancels what was scheduled and sends the queue. InitBalance has to
 * run first, since planning is skipped without the balance. The player's switch is checked only
 * when the base sends, so a plan is built even while it is off.
 */
using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Notifications;

/// <summary>Plans the reminders about endless events and free deals each time the window loses focus.</summary>
public partial class TalvoLocalNotificationService : LocalNotificationService
{
    /// <summary>Null until the balance has been loaded.</summary>
    private BalanceService? _balanceService;

    /// <summary>The sub-ids of the settings rows. A missing row reads as 0.</summary>
    private enum NotificationParameter : uint
    {
        NotificationsPerDay = 5,
        /// <summary>
        /// The values count up from 5, so this is 6 and SwitchFreeDealExpiring is 16. Inserting or
        /// reordering members would make the later ones read other rows.
        /// </summary>
        MinTimeBetweenTwoNotificationsMinutes,
        ChallangeLeaderBoardBeforeTimeLeftMinutes,
        ChallangeLeaderBoardTriggerHours,
        ChallangeLeaderBoardTriggerRepeateTimes,
        EventEndsSoonTriggerBeforeEventEndsMinutes,
        TriggerOfferExpiresMinutes,
        SwitchChallangeLEaderBoard,
        SwitchEventEndsSoonNotification,
        SwitchNewEventAvailable,
        SwitchNewFreeDeal,
        SwitchFreeDealExpiring,
    }

    /// <summary>The zone whose night hours are kept free.</summary>
    internal TimeZoneInfo TimeZone { get; set; } = TimeZoneInfo.Local;

    public override void Initialize()
    {
        base.Initialize();
        // Has no effect while there is no sender; StartSenders cancels again when it creates one.
        RemoveAllNotifications();
    }

    /// <summary>Call when the balance has been loaded.</summary>
    public void InitBalance() => _balanceService ??= ServiceLocator.Find<BalanceService>();

    /// <param name="localizationId">Key of the body; empty for the generic text.</param>
    public LocalNotification SetupNotification(LocalNotificationChannel channel, string? localizationId)
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        var body = string.IsNullOrEmpty(localizationId) ? NotificationLocalizations.DESCRIPTION : localizationId;
        // The texts are stored already localized, so a change of language shows only in
        // notifications set up afterwards.
        return new(localization.Localize(NotificationLocalizations.TITLE), localization.Localize(body), channel);
    }

    /// <summary>
    /// Expects local time, because the value enters the queue unconverted, unlike the UTC times
    /// given to Plan.
    /// </summary>
    public LocalNotification ScheduleSingleNotification(LocalNotificationChannel channel, DateTime fireTime, string? localizationId)
    {
        var notification = SetupNotification(channel, localizationId);
        ScheduleNotificationOnce(notification, fireTime);
        return notification;
    }

    /// <summary>Replaces the queue with a new plan. The queue stays empty until the game has booted.</summary>
    public void ScheduleLocalNotifications()
    {
        if (_balanceService is null)
            return;
        // Sending does not empty the queue, so without this each loss of focus would add the plan
        // once more.
        ClearNotificationQueue();
        // The comparison with true also covers a GameService that was not found.
        if (ServiceLocator.Find<GameService>()?.IsInitialized() != true)
            return;
        Log.Debug("Scheduling localnotifications");
        foreach (var entry in BuildBalancedLocalNotifications())
        {
            Log.Debug("Notification scheduled :{0} Time: {1}", entry.Notification.Body, entry.LocalTime);
            ScheduleNotificationOnce(entry.Notification, entry.LocalTime);
        }
    }

    /// <summary>
    /// Needs the balance: the planners and GetInt use _balanceService without a null check, which
    /// ScheduleLocalNotifications makes beforehand.
    /// </summary>
    internal List<BalancedLocalNotification> BuildBalancedLocalNotifications()
    {
        // Read once, so that all candidates are measured from the same moment.
        var now = Clock.UtcNow;
        return NotificationLimits.Apply(
            [.. PlanLeaderboardChallenges(now), .. PlanEventEnd(now), .. PlanNewEvent(now), .. PlanFreeDeals(now)],
            GetInt(NotificationParameter.MinTimeBetweenTwoNotificationsMinutes)
        );
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        // Has to precede the base call, which sends the queue; otherwise the plan from the
        // previous loss of focus would go out.
        if (!hasFocus)
            ScheduleLocalNotifications();
        base.OnFocusChanged(hasFocus);
    }

    private GeneralData? GetRow(NotificationParameter parameter) =>
        _balanceService!.General[BalanceUtils.GetID((int)GameDataKind.General, (int)GeneralSubKind.LocalNotification, 1, (int)parameter)];

    /// <summary>
    /// Because a missing row gives 0, a missing switch counts as off and a missing minimum gap lets
    /// entries fire at any distance.
    /// </summary>
    private int GetInt(NotificationParameter parameter) => GetRow(parameter)?.IntValue ?? 0;

    private bool IsOn(NotificationParameter parameter) => GetInt(parameter) != 0;

    /// <summary>
    /// Keys passed to Localize. Correcting a spelling here, such as "Challanged", would look up a
    /// different entry.
    /// </summary>
    private static class NotificationLocalizations
    {
        public const string TITLE = "Local_Notification_Title";
        public const string DESCRIPTION = "Local_Notification_Desc";
        public const string LEADERBOARD_CHALLENGED = "LocalNotification_LeaderBoardPositionChallanged";
        public const string EVENT_ENDS_SOON = "LocalNotification_EventEndSoon";
        public const string NEW_EVENT = "LocalNotification_NewEvent";
        public const string NEW_FREE_DEALS = "LocalNotification_NewFreeDeals";
        public const string FREE_DEALS_EXPIRING = "LocalNotification_FreeDealsExpiring";
    }
}
