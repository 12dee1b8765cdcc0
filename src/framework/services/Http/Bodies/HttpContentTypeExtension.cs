namespace Korvat.Network;

public static class HttpContentTypeExtension
{
    /// <summary>The order counts for reading: "application/json" begins two of them.</summary>
    private static readonly (string Text, HttpContentType Type)[] Texts =
    [
        (MimeTypes.JsonSerialized, HttpContentType.JsonSerialized),
        (MimeTypes.Json, HttpContentType.Json),
        (MimeTypes.OctetBinary, HttpContentType.OctetBinary),
        (MimeTypes.WWWFormUrlEncoded, HttpContentType.WWWFormUrlEncoded),
        (MimeTypes.RawText, HttpContentType.RawText),
        (MimeTypes.HtmlText, HttpContentType.TextHtml),
        (MimeTypes.PlainText, HttpContentType.PlainText),
        (MimeTypes.Pkcs7, HttpContentType.Pkcs7),
    ];

    /// <summary>The text for a header.</summary>
    /// <exception cref="NotImplementedException">The type has none.</exception>
    public static string StringValue(this HttpContentType type) =>
        Array.Find(Texts, entry => entry.Type == type).Text ?? throw new NotImplementedException($"The content type {type} has no text.");

    /// <summary>Reads a header, which may go on with parameters; None for all that is not known.</summary>
    public static HttpContentType FromStringValue(string? text) =>
        Array.Find(Texts, entry => text?.StartsWith(entry.Text, StringComparison.Ordinal) == true).Type;
}
