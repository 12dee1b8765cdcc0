using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>What a request says beside its body or its parameters.</summary>
public abstract class HttpRequest(string? host, string? endpoint, HttpContentType accept)
{
    protected HttpRequest(string? endpoint, HttpContentType accept)
        : this(null, endpoint, accept) { }

    /// <summary>The value of the header "targetgroup", which is sent only when there is one.</summary>
    public string? TargetGroupHeader { get; set; }

    /// <summary>Takes the place of the service's own host, even when it is empty.</summary>
    public string? Host { get; set; } = host;

    /// <summary>The path behind the host and a "/".</summary>
    public string? Endpoint { get; } = endpoint;

    /// <summary>What the server is asked to answer with.</summary>
    public HttpContentType Accept { get; } = accept;

    /// <summary>Further headers; they go with POST requests only.</summary>
    public OrderedDictionary<string, string> Headers { get; } = [];
}
