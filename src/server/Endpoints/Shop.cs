using Talvo.Server.Play;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>What players buy.</summary>
internal static class Shop
{
    /// <summary>A revive is used up in the run that the client is playing, so there is nothing to give.</summary>
    [Endpoint("inventory/buy_and_use_item")]
    public static JObject BuyRevive(PlayerRequest request)
    {
        Price.Take(request.Row(REFERENCE, request.Balance.ReviveItems), request.Count(AMOUNT), request);
        return new();
    }
}
