/*
 * Turns a request and its URL into the message that Exchange sends and disposes. Both builders
 * start from CreateMessage, which adds the header they share, and then add what is specific to
 * POST or GET.
 */
using Korvat.Network;

namespace Korvat.Client.Network;

/// <content>Builds HTTP messages from requests.</content>
public sealed partial class WebRequestPresenter
{
    private static HttpRequestMessage CreatePostRequest(PostRequest request, string url)
    {
        var content = request.Content!;
        var message = CreateMessage(HttpMethod.Post, url, request);
        message.Headers.Add("Accept", request.Accept.StringValue());
        message.Content = new ByteArrayContent(content.Bytes) { Headers = { { "Content-Type", content.ContentType.StringValue() } } };
        // HttpClient keeps body headers on the content and rejects names such as Content-Type on
        // the message, so the prefix decides where a header goes.
        foreach (var (name, value) in request.Headers)
            if (name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase))
            {
                // Content-Type is already set above and takes one value, so adding without
                // removing would throw.
                message.Content.Headers.Remove(name);
                message.Content.Headers.Add(name, value);
            }
            else
                message.Headers.Add(name, value);
        return message;
    }

    private static HttpRequestMessage CreateGetRequest(GetRequest request, string url)
    {
        // Escaping keeps separators inside values intact: key "a b" with value "1&2" becomes
        // "a%20b=1%262".
        var query = request.Parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}");
        var message = CreateMessage(HttpMethod.Get, $"{url}?{string.Join('&', query)}", request);
        if (request.Accept != HttpContentType.None)
            message.Headers.Add("Accept", request.Accept.StringValue());
        return message;
    }

    private static HttpRequestMessage CreateMessage(HttpMethod method, string url, HttpRequest request)
    {
        var message = new HttpRequestMessage(method, url);
        if (!string.IsNullOrEmpty(request.TargetGroupHeader))
            message.Headers.Add("targetgroup", request.TargetGroupHeader);
        return message;
    }
}
