using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>The inbox. Nobody writes to it yet.</summary>
internal static class Messages
{
    [Endpoint("messages/get")]
    public static JObject Get(PlayerRequest request) => new() { [MESSAGES] = new JArray() };
}
