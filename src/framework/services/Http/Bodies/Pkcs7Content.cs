/*
 * A text body labelled as PKCS #7; its string is sent as UTF-8, without conversion.
 */
namespace Korvat.Network;

public sealed class Pkcs7Content(string? text = null) : TextContent(text)
{
    public override HttpContentType ContentType => HttpContentType.Pkcs7;

    public override IHttpContent Clone() => new Pkcs7Content(_text);
}
