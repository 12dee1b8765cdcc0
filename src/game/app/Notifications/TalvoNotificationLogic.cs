/*
 * Stores the local switch, raises DataArrived on every call, and runs the push setup only while
 * push is not enabled.
 */
using Korvat.Core;
using Talvo.Events;

namespace Talvo.Notifications;

/// <summary>Switches local and push notifications on together.</summary>
public class TalvoNotificationLogic : IService
{
    public void Initialize() { }

    public void EnableAllNotifications()
    {
        ServiceLocator.Get<TalvoLocalNotificationService>().CanSendLocalNotifications = true;
        EventLocator.Find<DailyDealEvents>().DataArrived.Raise();
        var push = ServiceLocator.Get<TalvoPushNotificationService>();
        if (!push.Enabled)
            push.Helper.SetupNotifications();
    }
}
