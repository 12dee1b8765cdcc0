using Korvat.Json;

namespace Korvat.Client.Network;

/// <summary>A response body, decoded according to its content type.</summary>
public sealed class HttpResponseContent
{
    public HttpResponseContent() { }

    public HttpResponseContent(JValue data) => Data = data;

    /// <summary>The parsed JSON body, or JSON null for other content types.</summary>
    public JValue Data { get; set; } = JNull.Null;

    /// <summary>The body as a string, for text and JSON content.</summary>
    public string? Text { get; set; }

    /// <summary>The body of a binary response.</summary>
    public byte[]? Bytes { get; set; }
}
