using Korvat.Core;
using Korvat.Logging;
using Korvat.Security;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// Starts the backend suite and crash reporting, and routes its links, push messages and tokens to the game's services. A restart destroys
/// it with the main scene.
/// </summary>
public class BackendHelper : Script
{
    private bool _messagingInitialized;
    private SecuredPlayerPrefsBool? _isInitialized;

    /// <summary>Allows the messaging callbacks on platforms other than Android.</summary>
    public bool IsInitialized => _isInitialized ??= new("IS_INITIALIZED");

    private static IBackendSuite Suite => ServiceLocator.Get<IBackendSuite>();

    /// <summary>Call after the services are bound.</summary>
    public async Task StartBackend()
    {
        var dependencyStatus = await Suite.CheckAndFixDependenciesAsync();
        if (dependencyStatus == DependencyStatus.Available)
            InitializeBackend();
        else
            Log.Error("The backend suite is not available: {0}", dependencyStatus);
    }

    public void InitMessagingEventCallbacks()
    {
        if (ServiceLocator.Find<TalvoPushNotificationService>() is not { } push)
            return;
        AddListenerOnce(Suite.MessageReceived, push.OnMessageReceived);
        AddListenerOnce(Suite.TokenReceived, push.OnTokenReceived);
        Log.Debug("Messaging is subscribed to its events.");
    }

    /// <summary>Switches push messaging on and requests the permission for it. Only the first call has an effect.</summary>
    public void SetupNotifications()
    {
        if (_messagingInitialized)
            return;
        _messagingInitialized = true;
        Log.Debug("Messaging is initialized.");
        Suite.EnableTokenRegistration();
        LogCompletion(Suite.RequestPermissionAsync(), "RequestPermissionAsync +");
        LogCompletion(Suite.SubscribeAsync(nameof(ePushNotificationTopics.ALL)), "SubscribeAsync +");
    }

    public void OnDynamicLinkReceived(object sender, string link) => ServiceLocator.Get<DeepLinkService>().OnDynamicLink(sender, link);

    /// <summary>Writes a debug line when a request to the suite completes, without waiting for it.</summary>
    internal static void LogCompletion(Task request, string message)
    {
        TaskRunner.Run(LogWhenDone());

        async Task LogWhenDone()
        {
            await request;
            Log.Debug("{0}", message);
        }
    }

    private static void AddListenerOnce<T>(Dispatch<object, T> dispatch, Action<object, T> listener)
    {
        dispatch.RemoveListener(listener);
        dispatch.AddListener(listener);
    }

    private void InitializeBackend()
    {
        AddListenerOnce(Suite.DynamicLinkReceived, OnDynamicLinkReceived);
        ServiceLocator.Get<CrashReportService>().InitializeCrashReporting();
        if (ServiceLocator.Get<ClientInfoService>().Platform == Platform.Android || IsInitialized)
            InitMessagingEventCallbacks();
    }
}
