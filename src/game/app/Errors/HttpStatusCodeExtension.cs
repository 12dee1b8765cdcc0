using System.Net;

namespace Talvo;

public static class HttpStatusCodeExtension
{
    /// <summary>True for status codes that point to the network: the game server itself only sends 200, 400 and 500.</summary>
    public static bool IsNetworkError(this HttpStatusCode statusCode) =>
        (int)statusCode is not ((>= 200 and <= 299) or 400 or 500 or 0 or 501);
}
