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

/// <content>Identities on the platform, and the accounts that belong to them.</content>
public partial class AccountService
{
    /// <summary>The account that an identity belongs to. Null when it has none, or nobody can tell.</summary>
    public async Task<string?> GetGuidFromAuthToken(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return null;
        var response = await Ask(
            ServerEndpointGroups.ACCOUNT,
            ServerEndpoints.REGISTRATION_CHECK,
            new() { [ServerFields.SOCIAL_TOKEN] = token }
        );
        return response.GetAnswer()?[ServerFields.OTHER_GUID].AsString() is { Length: > 0 } guid ? guid : null;
    }

    /// <summary>Ties the identity that is signed in to this account.</summary>
    public async Task<bool> SocialLogin()
    {
        if (_socialService.UserAuthToken.Length == 0)
            return false;
        var response = await Ask(
            ServerEndpointGroups.ACCOUNT,
            ServerEndpoints.SOCIAL_LOGIN,
            DescribeIdentity(_socialService.UserAuthToken)
        );
        return await Confirm(response, "Logged in with social account.", LocalizationKeys.FAILEDLOGIN);
    }

    /// <param name="guid">Null: this account.</param>
    public async Task<bool> SocialLogout(string? guid)
    {
        JObject body = new();
        if (!string.IsNullOrEmpty(guid))
            body[ServerFields.GUID] = guid;
        var response = await Ask(ServerEndpointGroups.ACCOUNT, ServerEndpoints.SOCIAL_LOGOUT, body);
        return await Confirm(response, "Logged out from with social account.", LocalizationKeys.FAILEDSOCIALLOGOUT);
    }

    /// <summary>Takes the identity away from its other account. Whether the server did so.</summary>
    public async Task<bool> SwapSocialAccounts(string token)
    {
        var identity = DescribeIdentity(token);
        var response = await Ask(ServerEndpointGroups.ACCOUNT, ServerEndpoints.SWAP_SOCIAL_ACCOUNTS, identity);
        if (response.Success)
            UserService.Me.Name = identity[ServerFields.NAME].AsString();
        return response.Success;
    }

    /// <summary>Begins anew with another account.</summary>
    public void ChangeUser(string guid)
    {
        EventLocator.Find<UserEvents>().UserChanged.Raise();
        ServiceLocator.Find<AnalyticsService>()!.ResetMinutesPlayed();
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.LOGIN_GUID, guid);
        _socialService.SetSocialSynchronizedPlayerPref(true);
        Preferences.SetText(PlayerPrefKeys.IS_RESTART, $"{true}");
        Bootstrapper.RestartGame();
    }

    private JObject DescribeIdentity(string token) =>
        new() { [ServerFields.SOCIAL_TOKEN] = token, [ServerFields.NAME] = _socialService.GetUserName() };

    private async Task<bool> Confirm(KorvatWebResponse response, string success, string failureKey)
    {
        if (response.Success)
            Log.Debug(success);
        else
            await response.ShowFailure(failureKey);
        return response.Success;
    }
}
