/*
 * Adds a body to the endpoint, host and headers of the base request. The body may be null at
 * construction and be supplied later, but it must be present before the request is cloned or
 * turned into a message.
 */
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Client.Network;

public sealed class PostRequest : HttpRequest
{
    public PostRequest(string? endpoint)
        : base(endpoint, HttpContentType.Json) { }

    public PostRequest(string? endpoint, IHttpContent? content, HttpContentType accept)
        : base(endpoint, accept) => Content = content;

    /// <summary>Copies the object into the body.</summary>
    public PostRequest(string? endpoint, JObject? content, HttpContentType accept)
        : this(endpoint, content is null ? null : new JsonContent(content), accept) { }

    public IHttpContent? Content { get; set; }

    /// <summary>Ignores null.</summary>
    public void SetContent(IHttpContent? content) => Content = content ?? Content;

    /// <summary>Returns a deep copy.</summary>
    /// <exception cref="InvalidOperationException">The request has no body.</exception>
    public PostRequest Clone()
    {
        var content = Content ?? throw new InvalidOperationException($"The request to '{Endpoint}' has no body.");
        var copy = new PostRequest(Endpoint, content.Clone(), Accept) { Host = Host, TargetGroupHeader = TargetGroupHeader };
        // Headers has no setter, so the entries go one by one into the copy's own dictionary, and
        // later changes to one request do not reach the other.
        foreach (var (name, value) in Headers)
            copy.Headers.Add(name, value);
        return copy;
    }
}
