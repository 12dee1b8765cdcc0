namespace Talvo.Notifications;

/// <summary>The operating system's facility for local notifications. Times are local.</summary>
public interface INotificationSender
{
    void SendRepeating(LocalNotification notificication, TimeSpan interval);
    void SendOnce(LocalNotification notification, DateTime fireTime);
    void CancelAllNotifications();
}
