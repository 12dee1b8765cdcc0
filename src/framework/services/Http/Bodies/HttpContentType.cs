namespace Korvat.Network;

public enum HttpContentType
{
    None,
    Json,

    /// <summary>The compact serialized form of JSON documents.</summary>
    JsonSerialized,
    RawText,
    OctetBinary,
    WWWFormUrlEncoded,
    PlainText,
    TextHtml,
    Pkcs7,
}
