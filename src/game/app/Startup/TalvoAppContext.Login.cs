/*
 * Passes the identity of the logged-in player to ads and analytics, and connects player services
 * to the events of this context. OnStartup registers SubscribeLoggedIn for the loading of the
 * asset bundles, and that call registers OnLoggedIn with the account service. Since a login can be
 * handled more than once, the steps avoid adding the same network or listener twice.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Ads;
using Talvo.Ads.Networks;
using Talvo.Definitions;
using Talvo.Player;
using Talvo.Tutorials;

namespace Talvo;

/// <content>Listeners that run after login.</content>
public partial class TalvoAppContext
{
    private void SubscribeLoggedIn() => ServiceLocator.Get<AccountService>().OnUserLoggedIn.AddListener(OnLoggedIn);

    /// <summary>Runs again when the loader retries its step. An exception here must not fail that step.</summary>
    private void OnLoggedIn()
    {
        var player = ServiceLocator.Get<UserService>().Me;
        if (player.Age == -1)
        {
            // Leaving here skips all steps below, so this login sets up no ads, analytics
            // properties or listeners.
            Log.Error("Age is not initialized correctly");
            return;
        }
        var client = ServiceLocator.Get<ClientInfoService>();
        AddAdNetwork(player, client);
        var analytics = ServiceLocator.Get<AnalyticsService>();
        analytics.SetUserID($"{player.ID}");
        analytics.SetProperty("UserID", $"{player.ID}");
        analytics.SetProperty("UserAgeDays", $"{player.UserAge}");
        // Without a join date the property is left out. The format "s" is sortable and has no time
        // zone.
        if (player.JoinDate is { } joinDate)
            analytics.SetProperty("JoinDate", $"{joinDate:s}");
        analytics.SetProperty("BalanceId", $"{client.BalanceId}");
        analytics.SetProperty("IsAbTest", $"{client.IsAbTest}");
        analytics.SetProperty("IsTestUser", $"{client.IsTestUser}");
        analytics.SetProperty("AppVersion", Application.Version);
        analytics.SetProperty("Platform", Application.Platform);
        analytics.SetProperty("OSVersion", Device.OperatingSystem);
        analytics.SetProperty("DeviceLanguage", $"{Device.Language}");
        analytics.SetProperty("DeviceModel", Device.Model);
        analytics.SetProperty("Environment", $"{client.GetEnvironmentType()}");

        _localNotificationService.RemoveAllNotifications();
        var profile = ServiceLocator.Get<PlayerProfileService>();
        // Removing before adding keeps one registration after a repeated login; otherwise one
        // focus change would call OnPaused twice.
        OnFocusChange.RemoveListener(profile.OnPaused);
        OnFocusChange.AddListener(profile.OnPaused);
        var tutorials = ServiceLocator.Get<TutorialService>();
        OnApplicationExit.RemoveListener(tutorials.OnApplicationQuit);
        OnApplicationExit.AddListener(tutorials.OnApplicationQuit);
    }

    /// <summary>The ad user id contains the numeric player id, never the GUID, which is the login credential.</summary>
    private static void AddAdNetwork(UserData player, ClientInfoService client)
    {
        var ads = ServiceLocator.Get<AdService>();
        // On a repeated login the existing network keeps the age and user id it was created with.
        if (ads.IsNetworkAvailable<MediationAdNetwork>())
            return;
        // Balance id 3 and player id 42 give an id that ends in "_3_42".
        var userId = $"{client.GetEnvironmentType().ToShortString()}_{client.BalanceId}_{player.ID}";
        ads.AddNetwork(new MediationAdNetwork(new PlaceholderVideoSdk()) { UserAge = player.Age, UserId = userId });
        ads.Cache(AdType.Interstitial);
        ads.Cache(AdType.Rewarded);
    }
}
