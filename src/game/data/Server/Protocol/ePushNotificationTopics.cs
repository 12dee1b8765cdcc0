/*
 * Gives each push topic its own bit, so topics combine with OR.
 */
namespace Talvo.Definitions;

[Flags]
public enum ePushNotificationTopics
{
    None = 0,
    AlertOnly = 1,
    EndlessReset = 2,
    EnlessOvertake = 4,
    MessageReceived = 8,
    News = 16,
    Updates = 32,
    /// <summary>
    /// Sets all 31 bits below the sign, including unnamed ones.
    /// </summary>
    ALL = 2147483647,
}
