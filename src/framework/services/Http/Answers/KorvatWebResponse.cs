using System.Net;

namespace Korvat.Client.Network;

/// <summary>The answer to a request.</summary>
public sealed class KorvatWebResponse
{
    private string? _contentType;

    public KorvatWebResponse() { }

    public KorvatWebResponse(HttpRequest request) => HttpRequest = request;

    public Stream? ResponseStream { get; set; }

    public Dictionary<string, string[]>? Headers { get; set; }

    /// <summary>0 while there is none, and when no readable answer came.</summary>
    public HttpStatusCode StatusCode { get; set; }

    public string? StatusDescription { get; set; }

    /// <summary>What the caller gave along with the request, for whoever handles the answer.</summary>
    public object?[] RetParams { get; set; } = [];

    public HttpResponseContent? Content { get; set; }

    /// <summary>The request as it was sent; null where no answer came at all.</summary>
    public HttpRequest? HttpRequest { get; }

    public bool Success => (int)StatusCode is >= 200 and <= 299;

    public string? ContentType
    {
        get
        {
            if (string.IsNullOrEmpty(_contentType) && Headers?.GetValueOrDefault("Content-Type") is [var first, ..])
                _contentType = first;
            return _contentType;
        }
    }
}
