using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>The host, endpoint and headers of an HTTP request.</summary>
public abstract class HttpRequest(string? host, string? endpoint, HttpContentType accept)
{
    protected HttpRequest(string? endpoint, HttpContentType accept)
        : this(null, endpoint, accept) { }

    /// <summary>The "targetgroup" header, sent only if it is not empty.</summary>
    public string? TargetGroupHeader { get; set; }

    /// <summary>Overrides the service's host unless null.</summary>
    public string? Host { get; set; } = host;

    /// <summary>The path after the host and "/".</summary>
    public string? Endpoint { get; } = endpoint;

    /// <summary>The content type requested from the server.</summary>
    public HttpContentType Accept { get; } = accept;

    /// <summary>Additional headers, sent only with POST requests.</summary>
    public OrderedDictionary<string, string> Headers { get; } = [];
}
