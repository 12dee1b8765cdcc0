using Stage;

namespace Talvo.Notifications;

/// <summary>The desktop shows no notifications, so this sender only keeps the list of the scheduled ones.</summary>
public class NotificationSenderAndroid : INotificationSender
{
    private readonly List<(LocalNotification Notification, DateTime FireTime)> _scheduled = [];

    public IReadOnlyList<(LocalNotification Notification, DateTime FireTime)> Scheduled => _scheduled;

    public void SendRepeating(LocalNotification notificication, TimeSpan interval) =>
        SendOnce(notificication, Clock.UtcNow.ToLocalTime() + interval);

    public void SendOnce(LocalNotification notification, DateTime fireTime) => _scheduled.Add((notification, fireTime));

    public void CancelAllNotifications() => _scheduled.Clear();
}
