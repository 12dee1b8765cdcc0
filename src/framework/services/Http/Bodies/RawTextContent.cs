/*
 * A text body with the raw-text label, which HttpContentBuilder maps to RawTextResponse on
 * receipt.
 */
namespace Korvat.Network;

public sealed class RawTextContent(string? text = null) : TextContent(text)
{
    public override HttpContentType ContentType => HttpContentType.RawText;

    public override IHttpContent Clone() => new RawTextContent(_text);
}
