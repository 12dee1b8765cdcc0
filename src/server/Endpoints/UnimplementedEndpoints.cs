using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints of unbuilt features that the client calls anyway. It treats an empty response as no change.</summary>
internal static class UnimplementedEndpoints
{
    [Endpoint("inventory/get_daily_deals")]
    [Endpoint("purchase/get_on_sale_iap")]
    public static JObject Respond(PlayerRequest request) => new();
}
