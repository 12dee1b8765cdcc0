using Korvat.Json;

namespace Korvat.Client.Network;

/// <summary>The decoded body of an answer, in the form that its content type calls for.</summary>
public sealed class HttpResponseContent
{
    public HttpResponseContent() { }

    public HttpResponseContent(JValue data) => Data = data;

    /// <summary>Of JSON bodies; else the JSON null.</summary>
    public JValue Data { get; set; } = JNull.Null;

    /// <summary>Of textual bodies, JSON text included.</summary>
    public string? Text { get; set; }

    /// <summary>Of binary bodies.</summary>
    public byte[]? Bytes { get; set; }
}
