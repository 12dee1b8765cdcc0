using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Logging;
using Korvat.Security;
using Korvat.Utils;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Registers the device's push token with the game server and subscribes the device to the player's topics.</summary>
public class TalvoPushNotificationService : IService
{
    /// <summary>Static, because the suite does not send the token again after a restart of the game.</summary>
    private static string _accessToken = "";

    private SecuredPlayerPrefsBool? _askedForNotification;
    private SecuredPlayerPrefsBool? _enabled;

    public BackendHelper Helper { get; set; } = null!;

    /// <summary>True once the tutorials allow the question about notifications.</summary>
    public bool AskNotification { get; set; }

    /// <summary>True once the player has been asked about notifications.</summary>
    public bool AskedForNotification
    {
        get => AskedPreference;
        set => AskedPreference.SetValue(value);
    }

    /// <summary>True once the server has accepted a token.</summary>
    public bool Enabled
    {
        get => EnabledPreference;
        set => EnabledPreference.SetValue(value);
    }

    // This service is bound before the HTTP and crypto services, so it looks them up on first use.
    private static IHttpService HttpService => ServiceLocator.Get<IHttpService>();
    private SecuredPlayerPrefsBool AskedPreference => _askedForNotification ??= new(PlayerPrefKeys.ASKED_FOR_NOTIFICATIONS);
    private SecuredPlayerPrefsBool EnabledPreference => _enabled ??= new(PlayerPrefKeys.ENABLED);

    public void Initialize() { }

    /// <exception cref="TalvoException">The request failed or its response has no filter.</exception>
    public async Task RegisterToken()
    {
        // A token that arrives before the login is registered by OnLoggedIn.
        if (_accessToken.Length == 0 || ServiceLocator.Get<UserService>().Me is null)
            return;
        Log.Debug("Registering the push token.");
        var response = await HttpService.Send(
            ServerEndpointGroups.PUSH_NOTIFICATIONS,
            ServerEndpoints.REGISTER_DEVICE,
            new()
            {
                [ServerFields.NOTIFICATION_TOKEN] = _accessToken,
                [ServerFields.NOTIFICATION_FILTER] = (int)ePushNotificationTopics.ALL,
            }
        );
        var filter = ReadFilter(response) ?? throw new TalvoException("missing filter", TalvoServerErrorCode.MissingParameter);
        Enabled = true;
        UpdateTopics(filter);
    }

    /// <param name="filter">A bit mask of <see cref="ePushNotificationTopics"/>.</param>
    public async Task ApplyFilter(int filter)
    {
        var response = await HttpService.Send(
            ServerEndpointGroups.PUSH_NOTIFICATIONS,
            ServerEndpoints.FILTER,
            new() { [ServerFields.NOTIFICATION_FILTER] = filter }
        );
        if (ReadFilter(response) is { } accepted)
            UpdateTopics(accepted);
    }

    /// <inheritdoc cref="ApplyFilter"/>
    public void UpdateTopics(int filter)
    {
        ServiceLocator.Get<UserService>().Me.NotificationFilter = filter;
        var suite = ServiceLocator.Get<IBackendSuite>();
        foreach (var topic in Enum.GetValues<ePushNotificationTopics>())
            if (((ePushNotificationTopics)filter).HasFlag(topic))
                BackendHelper.LogCompletion(suite.SubscribeAsync($"{topic}"), $"SubscribeAsync {topic} +");
            else
                BackendHelper.LogCompletion(suite.UnsubscribeAsync($"{topic}"), $"SubscribeAsync {topic} -");
    }

    public void OnTokenReceived(object sender, string token)
    {
        Log.Debug("Received a push registration token.");
        _accessToken = token;
        TaskRunner.Run(RegisterToken());
    }

    public void OnMessageReceived(object sender, IReadOnlyDictionary<string, string> data)
    {
        Log.Debug("Received a new message");
        if (data.Count > 0)
            Log.Debug("data:");
        foreach (var (key, value) in data)
            Log.Debug("  {0}: {1}", key, value);
    }

    public void OnLoggedIn() => TaskRunner.Run(RegisterToken());

    private static int? ReadFilter(KorvatWebResponse response) =>
        response.GetJson()?.TryGetValue(ServerFields.NOTIFICATION_FILTER, out var filter) == true
            ? filter.AsInt((int)ePushNotificationTopics.AlertOnly)
            : null;

    public static class PlayerPrefKeys
    {
        public static string ASKED_FOR_NOTIFICATIONS => EnvironmentPrefixGenerator.AddEnvironmentPrefix("AskedForNotifications");
        public static string ENABLED => EnvironmentPrefixGenerator.AddEnvironmentPrefix("PN_Enabled");
    }
}
