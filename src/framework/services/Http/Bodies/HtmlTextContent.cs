/*
 * An HTML text body; Clone can share the string because strings are immutable.
 */
namespace Korvat.Network;

public sealed class HtmlTextContent(string? text = null) : TextContent(text)
{
    public override HttpContentType ContentType => HttpContentType.TextHtml;

    public override IHttpContent Clone() => new HtmlTextContent(_text);
}
