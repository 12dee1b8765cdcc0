namespace Korvat.Network;

/// <summary>Creates the response body class that matches a content type.</summary>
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
