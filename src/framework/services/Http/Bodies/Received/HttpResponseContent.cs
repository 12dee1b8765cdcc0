using Korvat.Json;

namespace Korvat.Network;

/// <summary>Base class of typed response bodies.</summary>
public abstract class HttpResponseContent(byte[] bytes)
{
    public JValue? Data { get; set; }

    public string? Text { get; set; }

    public byte[] Bytes { get; set; } = bytes;
}
