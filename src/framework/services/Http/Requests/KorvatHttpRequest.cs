/*
 * Carries one request as plain data, with the endpoint and accepted type fixed at construction and
 * the host, timeout and headers still changeable afterwards.
 */
namespace Korvat.Network;

/// <summary>Describes a request for HTTP clients other than the framework's.</summary>
public sealed class KorvatHttpRequest(string? host, string? endpoint, HttpContentType accept)
{
    /// <summary>
    /// The host stays null until it is set through the property.
    /// </summary>
    public KorvatHttpRequest(string? endpoint, HttpContentType accept)
        : this(null, endpoint, accept) { }

    public string? HostHeader { get; set; }

    public string? Host { get; set; } = host;

    public string? Endpoint { get; } = endpoint;

    public HttpContentType Accept { get; } = accept;

    /// <summary>In milliseconds.</summary>
    public int TimeOut { get; set; } = 30_000;

    public Dictionary<string, string> Headers { get; } = [];
}
