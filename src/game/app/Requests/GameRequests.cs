using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Network;
using Talvo.GUI;

namespace Talvo;

/// <summary>How the game talks with its server: it says who is asking, and a failure is an answer too.</summary>
internal static class GameRequests
{
    /// <param name="endpoint">Its group and its name, such as <c>account/login</c>.</param>
    public static Task<KorvatWebResponse> Ask(this IHttpService http, string endpoint, JObject body) =>
        http.Ask(new PostRequest(endpoint, body, HttpContentType.Json));

    /// <param name="returnParams">For whoever handles the answer.</param>
    public static Task<KorvatWebResponse> Ask(this IHttpService http, PostRequest request, params object?[] returnParams) =>
        http.PostAsync(
            request,
            sendDefaultParams: true,
            sendDefaultHostHeader: true,
            throwException: false,
            HttpContentType.None,
            returnParams
        );

    /// <summary>What the server says; null when it refused or did not answer.</summary>
    public static JObject? GetAnswer(this KorvatWebResponse? response) =>
        response.HasValidJObjectContent() ? response.Content!.Data.AsObject() : null;

    /// <summary>Tells the player that it failed, and ends when he has read it.</summary>
    /// <param name="textId">Says what has failed.</param>
    public static Task ShowFailure(this KorvatWebResponse response, string? textId) =>
        ServiceLocator
            .Find<GUIService>()!
            .PopupResponseError(response, ServiceLocator.Find<LocalizationService>()?.Localize(textId ?? ""), needCloseButton: true);
}
