using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Network;
using Talvo.GUI;

namespace Talvo;

/// <summary>Sends game requests with the default parameters. Failures are returned as responses, not thrown.</summary>
internal static class GameRequests
{
    /// <param name="endpoint">Group and name, such as <c>account/login</c>.</param>
    public static Task<KorvatWebResponse> Send(this IHttpService http, string endpoint, JObject body) =>
        http.Send(new PostRequest(endpoint, body, HttpContentType.Json));

    /// <param name="returnParams">Passed on to the response listeners.</param>
    public static Task<KorvatWebResponse> Send(this IHttpService http, PostRequest request, params object?[] returnParams) =>
        http.PostAsync(
            request,
            sendDefaultParams: true,
            sendDefaultHostHeader: true,
            throwException: false,
            HttpContentType.None,
            returnParams
        );

    /// <summary>Returns the JSON body of a successful response, otherwise null.</summary>
    public static JObject? GetJson(this KorvatWebResponse? response) =>
        response.HasValidJObjectContent() ? response.Content!.Data.AsObject() : null;

    /// <summary>Shows the error popup and completes when it is closed.</summary>
    /// <param name="textId">Localization key that describes the failed action.</param>
    public static Task ShowFailure(this KorvatWebResponse response, string? textId) =>
        ServiceLocator
            .Find<GUIService>()!
            .PopupResponseError(response, ServiceLocator.Find<LocalizationService>()?.Localize(textId ?? ""), needCloseButton: true);
}
