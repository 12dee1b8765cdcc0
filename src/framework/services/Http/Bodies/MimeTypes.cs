/*
 * Holds the MIME type texts that HttpContentTypeExtension maps to and from HttpContentType.
 */
namespace Korvat.Network;

public static class MimeTypes
{
    public const string Json = "application/json";
    public const string OctetBinary = "application/octet-stream";
    /// <summary>
    /// Starts with the whole Json text, so a prefix match must try this one first.
    /// </summary>
    public const string JsonSerialized = "application/json_serialized";
    public const string RawText = "application/raw_text";
    public const string WWWFormUrlEncoded = "application/x-www-form-urlencoded";
    public const string PlainText = "text/plain";
    public const string HtmlText = "text/html";
    public const string Pkcs7 = "application/pkcs7-mime";
}
