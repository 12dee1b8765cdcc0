using System.Net;

namespace Korvat.Client.Network;

/// <summary>An HTTP response.</summary>
public sealed class KorvatWebResponse
{
    private string? _contentType;

    public KorvatWebResponse() { }

    public KorvatWebResponse(HttpRequest request) => HttpRequest = request;

    public Stream? ResponseStream { get; set; }

    public Dictionary<string, string[]>? Headers { get; set; }

    /// <summary>0 if no readable response has arrived.</summary>
    public HttpStatusCode StatusCode { get; set; }

    public string? StatusDescription { get; set; }

    /// <summary>Caller-supplied values passed through to the response handler.</summary>
    public object?[] RetParams { get; set; } = [];

    public HttpResponseContent? Content { get; set; }

    /// <summary>The request as sent; null if no response arrived.</summary>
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
