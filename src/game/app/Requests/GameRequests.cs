using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Network;
using Stage;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>Sends game requests with the default parameters. Failures are returned as responses, not thrown.</summary>
internal static class GameRequests
{
    /// <summary>The HTTP header by which the server recognizes a repeated request.</summary>
    public const string IdempotencyKey = "Idempotency-Key";

    private const float SecondsBetweenTries = 0.5f;

    /// <summary>
    /// Endpoints that do not change the player's data, and registration and login, which the loader retries.
    /// </summary>
    internal static readonly HashSet<string> ReadOnlyEndpoints =
    [
        ServerEndpoints.GET_CLIENT_CONFIGURATION,
        ServerEndpoints.GET_SERVER_TIME,
        ServerEndpoints.HEALTH_CHECK,
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.REGISTRATION_CHECK}",
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.REGISTER}",
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.LOGIN}",
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.GET_SOCIAL_LOGGED_IN_ACCOUNT}",
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.GET_USER_PROGRESS}",
        $"{ServerEndpointGroups.ACCOUNT}/{ServerEndpoints.REFRESH_CRIT_DATA}",
        $"{ServerEndpointGroups.DEEPLINK}/{ServerEndpoints.DEEPLINK_GETREFERRALCODE}",
        $"{ServerEndpointGroups.ENDLESSEVENT}/{ServerEndpoints.ENDLESS_EVENT_LEADERBOARD}",
        $"{ServerEndpointGroups.EPISODE}/{ServerEndpoints.GET_DROP_CHANCE}",
        $"{ServerEndpointGroups.INVENTORY}/{ServerEndpoints.GET_DAILY_DEALS}",
        $"{ServerEndpointGroups.MESSAGESYSTEM}/{ServerEndpoints.GET_MESSAGES}",
        $"{ServerEndpointGroups.NEWS}/{ServerEndpoints.GET_NEWS}",
        $"{ServerEndpointGroups.PLAYER_DATA}/{ServerEndpoints.GET_PLAYER_DATA}",
        $"{ServerEndpointGroups.PURCHASE}/{ServerEndpoints.GET_ON_SALE_IAP}",
        $"{ServerEndpointGroups.SPECIAL_OFFERS}/{ServerEndpoints.UPDATE_SPECIAL_OFFER}",
    ];

    /// <summary>The one way to send a game request.</summary>
    /// <param name="group">One of <see cref="ServerEndpointGroups"/>, or null for an endpoint outside any group.</param>
    /// <param name="endpoint">One of <see cref="ServerEndpoints"/>.</param>
    /// <param name="returnParams">Passed on to the response listeners.</param>
    public static Task<KorvatWebResponse> Send(
        this IHttpService http,
        string? group,
        string endpoint,
        JObject body,
        params object?[] returnParams
    ) => http.Send(Create(group, endpoint, body), returnParams);

    /// <summary>
    /// Sends a request and blocks the screen until its response arrives. Otherwise the player could leave the page, return and claim the
    /// same reward again.
    /// </summary>
    public static Task<KorvatWebResponse> SendBlocking(
        this IHttpService http,
        string group,
        string endpoint,
        JObject body,
        params object?[] returnParams
    ) => ServiceLocator.Get<GUIService>().WithWaitingPopup(() => http.Send(group, endpoint, body, returnParams));

    /// <summary>Builds a request for callers that hand it on before it is sent.</summary>
    public static PostRequest Create(string? group, string endpoint, JObject body)
    {
        PostRequest request = new(group is null ? endpoint : $"{group}/{endpoint}", body, HttpContentType.Json);
        if (request.ChangesPlayer())
            request.Headers[IdempotencyKey] = $"{Guid.NewGuid()}";
        return request;
    }

    /// <summary>
    /// Sends a request built by <see cref="Create"/> after all earlier ones. One that changes the player is repeated until its response
    /// arrives; the server runs it only once.
    /// </summary>
    public static Task<KorvatWebResponse> Send(this IHttpService http, PostRequest request, params object?[] returnParams)
    {
        return ServiceLocator.GetOrBind<RequestQueue>().Run(Exchange);

        async Task<KorvatWebResponse> Exchange()
        {
            while (true)
            {
                var response = await http.SendNow(request, returnParams);
                if (!response.IsLost() || !request.ChangesPlayer())
                    return response;
                await Wait.RealSeconds(SecondsBetweenTries);
            }
        }
    }

    /// <summary>Sends a request once, without waiting for earlier ones.</summary>
    public static Task<KorvatWebResponse> SendNow(this IHttpService http, PostRequest request, params object?[] returnParams) =>
        http.PostAsync(
            request,
            sendDefaultParams: true,
            sendDefaultHostHeader: true,
            throwException: false,
            HttpContentType.None,
            returnParams
        );

    public static bool ChangesPlayer(this HttpRequest request) => !ReadOnlyEndpoints.Contains(request.Endpoint ?? "");

    /// <summary>True if no response arrived. The server may have run the request all the same.</summary>
    public static bool IsLost(this KorvatWebResponse response) => response.StatusCode == 0 || response.StatusCode.IsNetworkError();

    /// <summary>Returns the JSON body of a successful response, otherwise null.</summary>
    public static JObject? GetJson(this KorvatWebResponse? response) =>
        response.HasValidJObjectContent() ? response.Content!.Data.AsObject() : null;

    /// <summary>Returns true if the request succeeded; otherwise shows the error popup and returns false when it is closed.</summary>
    /// <param name="failureTextId">Localization key that describes the failed action.</param>
    public static async Task<bool> CheckSuccess(this KorvatWebResponse response, string? failureTextId)
    {
        if (!response.Success)
            await response.ShowFailure(failureTextId);
        return response.Success;
    }

    /// <summary>Shows the error popup and completes when it is closed.</summary>
    /// <param name="textId">Localization key that describes the failed action.</param>
    public static Task ShowFailure(this KorvatWebResponse response, string? textId) =>
        ServiceLocator
            .Get<GUIService>()
            .PopupResponseError(response, ServiceLocator.Find<LocalizationService>()?.Localize(textId ?? ""), needCloseButton: true);
}
