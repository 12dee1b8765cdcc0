namespace Talvo.Notifications;

/// <summary>A planned notification and the window within which the planner may move it.</summary>
/// <param name="Priority">The smaller number wins when two notifications are too close.</param>
/// <param name="MaxDifferenceForwardMinutes">How much later it may fire.</param>
/// <param name="MaxDifferenceBackwardMinutes">How much earlier it may fire.</param>
internal readonly record struct BalancedLocalNotification(
    LocalNotification Notification,
    DateTime LocalTime,
    int Priority,
    int MaxDifferenceForwardMinutes,
    int MaxDifferenceBackwardMinutes
)
{
    /// <summary>Moves the notification within its window; negative minutes move it earlier.</summary>
    public BalancedLocalNotification MoveBy(int minutes) =>
        this with
        {
            LocalTime = LocalTime.AddMinutes(minutes),
            MaxDifferenceForwardMinutes = MaxDifferenceForwardMinutes - minutes,
            MaxDifferenceBackwardMinutes = MaxDifferenceBackwardMinutes + minutes,
        };
}
