/*
 * Lists the body formats that requests and responses are typed by.
 */
namespace Korvat.Network;

public enum HttpContentType
{
    /// <summary>
    /// Must keep the value 0: FromStringValue returns the default value when no MIME type matches.
    /// </summary>
    None,
    Json,

    /// <summary>The binary JSON format.</summary>
    JsonSerialized,
    RawText,
    OctetBinary,
    WWWFormUrlEncoded,
    PlainText,
    TextHtml,
    Pkcs7,
}
