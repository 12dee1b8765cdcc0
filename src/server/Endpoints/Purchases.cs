using Korvat.Definitions;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for store receipts and sales.</summary>
internal static class Purchases
{
    /// <summary>The client also reports failed and cancelled payments here; those are not stored.</summary>
    [Endpoint("purchase/update")]
    public static JObject Update(PlayerRequest request)
    {
        if (request.Number<int>(PURCHASE_STATE) != (int)StoreResponse.Success)
            return new();
        var payment = Payments.Accept(request);
        if (request.Values[RESUME].AsBool(false))
            Payments.Deliver(payment, request);
        return new()
        {
            [VERIFIED] = (int)StoreResponse.Success,
            [ID] = payment.Id,
            [PURCHASE_AMOUNT] = request.Player.Payments.Count,
            [PREMIUM] = request.Player.HasNoAds,
        };
    }

    /// <summary>The local server runs no sales.</summary>
    [Endpoint("purchase/get_on_sale_iap")]
    public static JObject GetSales(PlayerRequest request) => new() { [SALE_ITEMS] = new JObject() };
}
