namespace Korvat.Network;

public static class HttpContentTypeExtension
{
    /// <summary>Order matters when parsing, because "application/json" is a prefix of another entry.</summary>
    private static readonly (string Text, HttpContentType Type)[] Mappings =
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

    /// <summary>Returns the MIME type.</summary>
    /// <exception cref="NotImplementedException">The content type has no MIME type.</exception>
    public static string StringValue(this HttpContentType type) =>
        Array.Find(Mappings, entry => entry.Type == type).Text
        ?? throw new NotImplementedException($"The content type {type} has no MIME type.");

    /// <summary>Parses a Content-Type header, ignoring parameters. Returns None for unknown types.</summary>
    public static HttpContentType FromStringValue(string? text) =>
        Array.Find(Mappings, entry => text?.StartsWith(entry.Text, StringComparison.Ordinal) == true).Type;
}
