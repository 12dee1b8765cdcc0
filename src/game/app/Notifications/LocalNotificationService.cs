using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo.Notifications;

/// <summary>
/// Sends a queue of local notifications when the window loses focus and cancels them when it returns. Nothing is sent before
/// <see cref="StartSenders"/>, which is called once the player has been asked.
/// </summary>
public class LocalNotificationService : Script, IService
{
    private readonly List<LocalNotificationWrapper> _notificationQueue = [];
    private bool _canSendlocalNotification;

    /// <summary>The player's switch, stored in the preferences.</summary>
    public bool CanSendLocalNotifications
    {
        get => _canSendlocalNotification;
        set
        {
            SetCanSendLocalNotification(value);
            _canSendlocalNotification = value;
        }
    }

    internal INotificationSender? Sender { get; private set; }

    public virtual void Initialize() =>
        _canSendlocalNotification = bool.TryParse(Preferences.GetString(PlayerPrefKeys.ENABLE, $"{true}"), out var isOn) && isOn;

    /// <summary>Writes the preference only; it takes effect at the next start.</summary>
    public void SetCanSendLocalNotification(bool canSend) => Preferences.SetString(PlayerPrefKeys.ENABLE, $"{canSend}");

    public void StartSenders()
    {
        if (Sender is not null)
            return;
        Sender = new NotificationSenderAndroid();
        Log.Debug("Initialized android notification sender {0}", true);
        RemoveAllNotifications();
    }

    /// <param name="fireTime">In local time.</param>
    public void ScheduleNotificationOnce(LocalNotification notification, DateTime fireTime) =>
        _notificationQueue.Add(new(notification, fireTime));

    public void ClearNotificationQueue() => _notificationQueue.Clear();

    public void RemoveAllNotifications() => Sender?.CancelAllNotifications();

    public void ScheduleAllFromQueue()
    {
        if (!_canSendlocalNotification)
            return;
        foreach (var entry in _notificationQueue)
            Sender?.SendOnce(entry.NotificationData, entry.FireTime);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        RemoveAllNotifications();
        if (!hasFocus)
            ScheduleAllFromQueue();
    }

    public static class PlayerPrefKeys
    {
        public const string ENABLE = "bEnabledLocalNotifications";
    }

    private sealed record LocalNotificationWrapper(LocalNotification NotificationData, DateTime FireTime);
}
