/*
 * Turns a failed request into text for the player. CreateNetworkErrorMessage tries the causes in
 * order: no connection, then an error code in the response body, then the bare HTTP status. Error
 * codes go on to CreateTalvoErrorMessage, which looks in a table of fixed messages first and then
 * in a switch for messages with details or a built-in English text. Every text passes through
 * LocalizeOrDefault, so messages can be built before the localization service exists.
 */
using System.Net;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Util;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Builds the message for a failed request. Falls back to English until the localization has been downloaded.</summary>
public static class ErrorHandler
{
    public const string CHECK_CONNECTION_MSG = "Please check your internet connection!";
    public const string HTTP_ERROR = "Http error: {0}";
    public const string NETWORK_ERROR = "Network error";

    /// <summary>
    /// Codes whose message takes no values. The table is consulted before the switch in
    /// CreateTalvoErrorMessage, so a code listed here never reaches the switch; one that needs
    /// details from the response belongs there instead.
    /// </summary>
    private static readonly Dictionary<TalvoServerErrorCode, string> _localizationKeys = new()
    {
        [TalvoServerErrorCode.MissingParameter] = LocalizationKeys.MISSINGPARAMETER,
        [TalvoServerErrorCode.InvalidUserAccessToken] = LocalizationKeys.INVALIDACCESSTOKEN,
        [TalvoServerErrorCode.PurchaseLimitReached] = LocalizationKeys.PURCHASE_LIMIT_REACHED,
        [TalvoServerErrorCode.MessageRewardAlreadyRedeemed] = LocalizationKeys.MSGREWARDCLAIMED,
        [TalvoServerErrorCode.InvalidDeeplink] = LocalizationKeys.INVALIDDEEPLINK,
        [TalvoServerErrorCode.DeeplinkAlreadyViewed] = LocalizationKeys.DEEPLINKREWARDCLAIMED,
        [TalvoServerErrorCode.DeeplinkNotAuthorized] = LocalizationKeys.DEEPLINKNOTAUTHORIZED,
        [TalvoServerErrorCode.InvalidDeeplinkCategory] = LocalizationKeys.INVALIDDEEPLINKCATEGORY,
        [TalvoServerErrorCode.InvalidTaskId] = LocalizationKeys.INVALIDTASKID,
        [TalvoServerErrorCode.ScoreManipulationDetected] = LocalizationKeys.WRONGSCORE,
        [TalvoServerErrorCode.DeeplinkLimitReached] = LocalizationKeys.DEEPLINKLIMITREACHED,
        [TalvoServerErrorCode.DeeplinkExpired] = LocalizationKeys.DEEPLINKEXPIRED,
        [TalvoServerErrorCode.AdNetworkRewardMissing] = LocalizationKeys.UNKNOWN_AD_REWARD,
        [TalvoServerErrorCode.AdNetworkRewardMismatch] = LocalizationKeys.INVALID_AD_REWARD,
    };

    public static string CheckNetworkConnectionMessage =>
        LocalizeOrDefault(LocalizationKeys.CHECK_CONNECTION_MESSAGE, CHECK_CONNECTION_MSG);
    public static string HttpError => LocalizeOrDefault(LocalizationKeys.HTTPERROR, HTTP_ERROR);
    public static string NetWorkError => LocalizeOrDefault(LocalizationKeys.NETWORKERROR, NETWORK_ERROR);

    /// <summary>
    /// Uses Find and a null check, so a missing service or a null translation both lead to the
    /// default text.
    /// </summary>
    public static string LocalizeOrDefault(string key, string defaultText) =>
        ServiceLocator.Find<LocalizationService>()?.Localize(key) ?? defaultText;

    /// <summary>Also restarts the game if the access token is invalid or expired.</summary>
    public static async Task<string> CreateNetworkErrorMessage(HttpStatusCode statusCode, HttpResponseContent? content)
    {
        // The connection check runs only for network error statuses. If it succeeds, the failure
        // had another cause and the steps below choose the message.
        if (statusCode.IsNetworkError() && !await ServiceLocator.Get<ConnectionChecker>().IsConnected())
            return CheckNetworkConnectionMessage;
        // A body that is missing, is not a JSON object or carries no error code falls through to
        // the status message.
        if (content?.Data is JObject json && json.ContainsKey(ServerFields.ERROR_CODE))
        {
            var code = (TalvoServerErrorCode)(int)json[ServerFields.ERROR_CODE];
            // The restart does not replace the message, which is still built below. The invalid
            // token has a table entry; the expired one has neither entry nor case, so it gets the
            // generic text with its number.
            if (code is TalvoServerErrorCode.InvalidUserAccessToken or TalvoServerErrorCode.ExpiredUserAccessToken)
                Bootstrapper.RestartGame();
            return CreateTalvoErrorMessage(code, json);
        }
        // Status 0 is no HTTP status, so there is nothing to put into the HTTP error text and the
        // plain network message is used.
        return statusCode == 0 ? NetWorkError : FormatUtil.FormatText(HttpError, statusCode);
    }

    /// <param name="info">The response body; some error codes come with details.</param>
    public static string CreateTalvoErrorMessage(TalvoServerErrorCode code, JObject? info)
    {
        if (_localizationKeys.TryGetValue(code, out var key))
        {
            // Without a crash report service the whole call is skipped, including building the
            // JSON and the stack trace. Only codes from the table are logged here.
            ServiceLocator
                .Find<CrashReportService>()
                ?.Log($"ErrorCode: {(int)code} \nInfo:{info?.ToJson()} \nStackTrace: {Environment.StackTrace}");
            // The key doubles as the default text, so before the localization is available the
            // player sees the key itself.
            return LocalizeOrDefault(key, key);
        }
        // Cases that read the body accept a null one: the ban message then gets null for its date
        // and comment. Unlisted codes end in the last case, where code 42 would give "ErrorCode:
        // 42".
        return code switch
        {
            TalvoServerErrorCode.ClientNotActive => LocalizeOrDefault(
                LocalizationKeys.UPDATEREQUIRED,
                "A software update is required. Please install a new version."
            ),
            TalvoServerErrorCode.Maintenance => CreateMaintenanceMessage(info?["info"]),
            TalvoServerErrorCode.UserBanned => Create(
                LocalizationKeys.ACCOUNTSUSPENDED,
                "Account suspended until\r\n {0}\r\n({1})",
                info?["exp"].AsDate()?.ToString(Device.Culture),
                info?["com"].AsString()
            ),
            TalvoServerErrorCode.UnknownError => Create(
                LocalizationKeys.INTERNALSERVERERROR,
                "Internal server error. Errorcode: {0}",
                (int)code
            ),
            _ => Create(LocalizationKeys.ERRORCODE_PROD, "Error\r\n\r\n ErrorCode: {0} ", (int)code),
        };
    }

    /// <summary>
    /// Covers both a missing entry and an explicit JSON null; either gives the short message
    /// without a schedule.
    /// </summary>
    private static string CreateMaintenanceMessage(JValue? details) =>
        details is null or JNull
            ? LocalizeOrDefault(LocalizationKeys.SERVERMAINTENANCEEMPTY, "Server maintenance!")
            : Create(
                LocalizationKeys.SERVERMAINTENANCE,
                "Server maintenance! Scheduled from {0} to {1}. Info: {2}",
                details[ServerFields.START_DATE].AsString(),
                details[ServerFields.END_DATE].AsString(),
                details.AsString()
            );

    /// <summary>
    /// The same values fill the translation or the English default, so both must number their
    /// placeholders in the same order.
    /// </summary>
    private static string Create(string key, string defaultText, params object?[] values) =>
        FormatUtil.FormatText(LocalizeOrDefault(key, defaultText), values);
}
