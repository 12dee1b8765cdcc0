namespace Talvo.Notifications;

/// <summary>A reminder that the device shows while the game is in the background.</summary>
public readonly record struct LocalNotification(string Title, string Body, LocalNotificationChannel Channel);

public enum LocalNotificationChannel
{
    Generic = 1,
    Event = 2,
}
