using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for social sign-in and push messages. The local server has no social accounts and sends no push messages.</summary>
internal static class PlatformServices
{
    /// <summary>An empty response means that no account is linked to the identity.</summary>
    [Endpoint("account/registration_check")]
    public static JObject FindLinkedAccount(Request request) => new();

    [Endpoint("account/social_login")]
    [Endpoint("account/swap_social_accounts")]
    [Endpoint("account/get_social_logged_in_account")]
    public static JObject RejectIdentity(PlayerRequest request) =>
        throw new TalvoException("The server has no social sign-in.", TalvoServerErrorCode.InvalidFirebaseToken);

    [Endpoint("account/social_logout")]
    public static JObject Unlink(PlayerRequest request) => new() { [IS_SOCIAL_SYNCHRONISED] = false };

    [Endpoint("pn/r")]
    public static JObject RegisterDevice(PlayerRequest request) => new() { [NOTIFICATION_FILTER] = (int)ePushNotificationTopics.ALL };
}
