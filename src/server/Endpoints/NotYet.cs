using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Parts of the game that are not open yet, but which the client asks about by itself. It takes an empty answer for nothing new.</summary>
internal static class NotYet
{
    [Endpoint("inventory/get_daily_deals")]
    [Endpoint("purchase/get_on_sale_iap")]
    public static JObject Answer(PlayerRequest request) => new();
}
