namespace Korvat.Network;

/// <summary>A binary request body. It copies the bytes it is given.</summary>
public sealed class OctetBinaryContent(byte[]? bytes = null) : IHttpContent
{
    private readonly byte[]? _bytes = bytes?.ToArray();

    public byte[] Bytes => _bytes ?? throw new InvalidOperationException("The body has no bytes.");

    public HttpContentType ContentType => HttpContentType.OctetBinary;

    public override string ToString() => "";

    public IHttpContent Clone() => new OctetBinaryContent(_bytes);
}
