using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Security;
using Stage;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <content>Links accounts to the platform's social identities.</content>
public partial class AccountService
{
    /// <summary>Returns the GUID of the account linked to the token, or null if there is none or the request fails.</summary>
    public async Task<string?> GetGuidFromAuthToken(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return null;
        var response = await _httpService.Send(
            ServerEndpointGroups.ACCOUNT,
            ServerEndpoints.REGISTRATION_CHECK,
            new() { [ServerFields.SOCIAL_TOKEN] = token }
        );
        return response.GetJson()?[ServerFields.OTHER_GUID].AsString() is { Length: > 0 } guid ? guid : null;
    }

    /// <summary>Links the signed-in social identity to this account.</summary>
    public async Task<bool> SocialLogin()
    {
        if (_socialService.UserAuthToken.Length == 0)
            return false;
        var response = await _httpService.Send(
            ServerEndpointGroups.ACCOUNT,
            ServerEndpoints.SOCIAL_LOGIN,
            CreateIdentityBody(_socialService.UserAuthToken)
        );
        return await ReportResult(response, "Logged in with social account.", LocalizationKeys.FAILEDLOGIN);
    }

    /// <param name="guid">The account to unlink; null for the current one.</param>
    public async Task<bool> SocialLogout(string? guid)
    {
        JObject body = new();
        if (!string.IsNullOrEmpty(guid))
            body[ServerFields.GUID] = guid;
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.SOCIAL_LOGOUT, body);
        return await ReportResult(response, "Logged out from with social account.", LocalizationKeys.FAILEDSOCIALLOGOUT);
    }

    /// <summary>Moves the social identity from its other account to this one. Returns true on success.</summary>
    public async Task<bool> SwapSocialAccounts(string token)
    {
        var identity = CreateIdentityBody(token);
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.SWAP_SOCIAL_ACCOUNTS, identity);
        if (response.Success)
            UserService.Me.Name = identity[ServerFields.NAME].AsString();
        return response.Success;
    }

    /// <summary>Restarts the game with another account.</summary>
    public void ChangeUser(string guid)
    {
        EventLocator.Find<UserEvents>().UserChanged.Raise();
        ServiceLocator.Get<AnalyticsService>().ResetMinutesPlayed();
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.LOGIN_GUID, guid);
        _socialService.SetSocialSynchronizedPlayerPref(true);
        Preferences.SetString(PlayerPrefKeys.IS_RESTART, $"{true}");
        Bootstrapper.RestartGame();
    }

    private JObject CreateIdentityBody(string token) =>
        new() { [ServerFields.SOCIAL_TOKEN] = token, [ServerFields.NAME] = _socialService.GetUserName() };

    private async Task<bool> ReportResult(KorvatWebResponse response, string success, string failureKey)
    {
        if (response.Success)
            Log.Debug(success);
        else
            await response.ShowFailure(failureKey);
        return response.Success;
    }
}
