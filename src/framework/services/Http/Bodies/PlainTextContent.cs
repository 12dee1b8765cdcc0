/*
 * A text body labelled text/plain; the label and Clone are what it adds to TextContent.
 */
namespace Korvat.Network;

public sealed class PlainTextContent(string? text = null) : TextContent(text)
{
    public override HttpContentType ContentType => HttpContentType.PlainText;

    public override IHttpContent Clone() => new PlainTextContent(_text);
}
