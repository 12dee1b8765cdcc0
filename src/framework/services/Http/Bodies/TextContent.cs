/*
 * Holds an immutable string and encodes it as UTF-8 when Bytes is read. Derived classes supply the
 * content type and the copy.
 */
using System.Text;

namespace Korvat.Network;

/// <summary>Base class of plain-text request bodies.</summary>
public abstract class TextContent(string? text) : IHttpContent
{
    protected readonly string? _text = text;

    /// <summary>
    /// Null text throws, while an empty string is a valid body of zero bytes.
    /// </summary>
    public byte[] Bytes => Encoding.UTF8.GetBytes(_text ?? throw new InvalidOperationException("The body has no text."));

    public abstract HttpContentType ContentType { get; }

    public override string ToString() => _text ?? "";

    public abstract IHttpContent Clone();
}
