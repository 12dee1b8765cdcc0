namespace Korvat.Network;

/// <summary>Makes a received body of the kind that fits its content type.</summary>
public sealed class HttpContentBuilder(HttpContentType type, byte[] bytes)
{
    public HttpResponseContent Build() =>
        type switch
        {
            HttpContentType.Json => new JsonResponse(bytes),
            HttpContentType.JsonSerialized => new JsonSerializedResponse(bytes),
            HttpContentType.RawText => new RawTextResponse(bytes),
            _ => new OctetBinaryResponse(bytes),
        };
}
