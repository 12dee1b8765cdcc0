using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Network;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>Sends game requests with the default parameters. Failures are returned as responses, not thrown.</summary>
internal static class GameRequests
{
    /// <summary>The HTTP header by which the server recognizes a repeated request.</summary>
    public const string IdempotencyKey = "Idempotency-Key";

    /// <summary>
    /// Requests that are sent with an idempotency key: purchases, which must not be charged twice, and requests of a run, which the player
    /// cannot repeat.
    /// </summary>
    private static readonly string[] _repeatedEndpoints =
    [
        ServerEndpoints.BUY_AND_USE_ITEM,
        ServerEndpoints.BUY_CHARACTER,
        ServerEndpoints.BUY_DAILY_DEAL,
        ServerEndpoints.BUY_ITEM,
        ServerEndpoints.BUY_SPECIAL_OFFER,
        ServerEndpoints.COMPLETE_LEVEL,
        ServerEndpoints.ENDLESS_EVENT_SEND_SCORE,
        ServerEndpoints.ENERGY_USE_EPISODE,
        ServerEndpoints.EPISODE_AUTORUN,
        ServerEndpoints.UPGRADE_ITEM,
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

    /// <summary>Builds a request for callers that hand it on before it is sent.</summary>
    public static PostRequest Create(string? group, string endpoint, JObject body)
    {
        PostRequest request = new(group is null ? endpoint : $"{group}/{endpoint}", body, HttpContentType.Json);
        if (_repeatedEndpoints.Contains(endpoint))
            request.Headers[IdempotencyKey] = $"{Guid.NewGuid()}";
        return request;
    }

    /// <summary>
    /// Sends a request built by <see cref="Create"/>. One with an idempotency key is repeated until its response arrives; the server runs it
    /// only once.
    /// </summary>
    public static async Task<KorvatWebResponse> Send(this IHttpService http, PostRequest request, params object?[] returnParams)
    {
        KorvatWebResponse response;
        do
        {
            response = await http.PostAsync(
                request,
                sendDefaultParams: true,
                sendDefaultHostHeader: true,
                throwException: false,
                HttpContentType.None,
                returnParams
            );
        } while (response.IsLost() && request.Headers.ContainsKey(IdempotencyKey));
        return response;
    }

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
