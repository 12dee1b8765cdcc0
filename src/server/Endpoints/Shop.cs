/*
 * Sells items, special offers and revives. Each purchase has its own endpoint because what follows
 * the payment differs: BuyItem grants goods, BuyOffer also tops up tutorial money, and BuyRevive
 * grants nothing. Purchases that count towards objectives are added to the request's ledger, where
 * Tasks.CountTally reads them.
 */
using Talvo.Balance.Data;
using Talvo.Objectives;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Purchase endpoints.</summary>
internal static class Shop
{
    [Endpoint("inventory/buy_item")]
    public static JObject BuyItem(PlayerRequest request)
    {
        // The lookup covers several kinds of goods, so those that must not be bought here are
        // filtered out. A bundle passes only if its SpecialOfferId is 0; others belong to
        // BuyOffer, and revives to BuyRevive.
        var row = request.Balance.GetBuyableBalanceData(request.Number<uint>(REFERENCE));
        if (
            row == null
            || row.IsFree()
            || row is UpgradeBalanceData or ReviveItemData or DailyDealData or BundleData { SpecialOfferId: > 0 }
        )
            throw new TalvoException("The item is not sold through this endpoint.", TalvoServerErrorCode.ParameterError);
        var amount = request.Count(AMOUNT);
        // The price is taken before the goods are given, so an exception while charging leaves
        // nothing granted.
        Price.Take(row, amount, request);
        GrantedItems.Give(row, amount, request.Ledger);
        // Counts boxes, not purchases: buying 3 at once adds 3 to the objective.
        if (row is MysteryBoxData)
            request.Ledger.Objectives.Add(ObjectiveKeys.OpenLootBox, amount);
        return new();
    }

    [Endpoint("special_offers/update")]
    public static JObject GetOffers(PlayerRequest request) => new() { [SPECIAL_OFFERS] = SpecialOffers.Describe(request) };

    [Endpoint("inventory/buy_special_offer")]
    public static JObject BuyOffer(PlayerRequest request)
    {
        SpecialOffers.Buy(request.Row(REFERENCE, request.Balance.Bundles), request);
        request.Ledger.Objectives.Add(ObjectiveKeys.BuySpecialOffer);
        // Runs after the purchase, so the shortfall is worked out from what the player holds then.
        foreach (var (currency, amount) in TutorialSupport.FindMissingMoney(request, includesKey: true))
            request.Ledger.Give(InventoryChangeType.RewardItems, currency, amount);
        return new();
    }

    /// <summary>Only charges the price; the client consumes the revive in the current run.</summary>
    [Endpoint("inventory/buy_and_use_item")]
    public static JObject BuyRevive(PlayerRequest request)
    {
        Price.Take(request.Row(REFERENCE, request.Balance.ReviveItems), request.Count(AMOUNT), request);
        return new();
    }
}
