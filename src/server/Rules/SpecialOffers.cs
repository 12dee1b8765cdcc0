/*
 * Runs the limited-time offers that bundles belong to. Describe starts offers by storing their
 * start time in the player's Offers and lists the bundles that can be bought now; Buy charges for
 * one and gives its items. Both take the end from EndOf and the limit from IsUsedUp. Buy needs the
 * entry that Describe stores, so an offer without one is refused.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>An offer starts when the player first meets its conditions. After that, only its duration and purchase limit apply.</summary>
internal static class SpecialOffers
{
    /// <summary>
    /// Also reaches the client as END_TIME for offers with a duration of 0.
    /// </summary>
    private static readonly DateTime Never = new(9999, 12, 31);

    public static JArray Describe(PlayerRequest request)
    {
        // An existing entry is never overwritten, so a player who meets the conditions again gets
        // no new start time. This loop must run before the query, which lists only offers that
        // have an entry.
        foreach (var offer in request.Balance.SpecialOffer.SortedData)
            if (!request.Player.Offers.ContainsKey(offer.ID) && IsFor(offer, request))
                request.Player.Offers[offer.ID] = new() { Start = request.Now };
        return new(
            from bundle in request.Balance.Bundles.SortedData
            let offer = request.Balance.SpecialOffer[bundle.SpecialOfferId]
            where offer != null
            let state = request.Player.Offers.GetValueOrDefault(offer.ID)
            where state != null && request.Now < EndOf(offer, state) && !IsUsedUp(bundle, offer, request)
            select new JObject
            {
                // COUNT is what remains: a limit of 3 with 1 purchase gives 2. A negative limit is
                // passed on unchanged.
                [SPECIAL_OFFER_ID] = offer.ID,
                [BUNDLE_ID] = bundle.ID,
                [COUNT] = offer.Limit < 0 ? offer.Limit : offer.Limit - CountPurchases(bundle, request),
                [START_TIME] = $"{state.Start:s}",
                [END_TIME] = $"{EndOf(offer, state):s}",
            }
        );
    }

    /// <summary>An offer that was paid in the store is delivered even if it has ended since.</summary>
    public static void Buy(BundleData bundle, PlayerRequest request)
    {
        var offer = request.Balance.SpecialOffer[bundle.SpecialOfferId];
        var isPaid = bundle.HasPriceCurrency(CurrencyKeys.IAP, 0);
        // The end is exclusive: a request at exactly the end time is refused. Even a store
        // purchase needs a started offer.
        if (offer == null || !request.Player.Offers.TryGetValue(offer.ID, out var state) || !isPaid && request.Now >= EndOf(offer, state))
            throw new TalvoException("The player has no such offer now.", TalvoServerErrorCode.SpecialOfferNotAvailable);
        // An accepted store payment is already in the count, so with a limit of 1 this check would
        // refuse the very purchase being delivered.
        if (!isPaid && IsUsedUp(bundle, offer, request))
            throw new TalvoException("The player has bought the offer.", TalvoServerErrorCode.SpecialOfferLimitReached);
        Price.Take(bundle, 1, request);
        // Store purchases are counted from Payments instead. This counter belongs to the offer, so
        // bundles that share an offer also share it.
        if (!isPaid)
            state.Purchases++;
        GrantedItems.Give(bundle, 1, request.Ledger);
    }

    /// <summary>Counts store payments as soon as they are accepted, so that the player cannot pay again before the delivery.</summary>
    public static int CountPurchases(BundleData bundle, PlayerRequest request) =>
        bundle.HasPriceCurrency(CurrencyKeys.IAP, 0)
            ? request.Player.Payments.Count(payment => request.Balance.GetBuyableBalanceDataBySku(payment.Sku) == bundle)
            : request.Player.Offers.GetValueOrDefault(bundle.SpecialOfferId)?.Purchases ?? 0;

    /// <summary>
    /// A negative limit means unlimited, while a limit of 0 is used up from the start.
    /// </summary>
    private static bool IsUsedUp(BundleData bundle, SpecialOfferData offer, PlayerRequest request) =>
        offer.Limit >= 0 && CountPurchases(bundle, request) >= offer.Limit;

    private static DateTime EndOf(SpecialOfferData offer, OfferState state) =>
        offer.Duration == 0 ? Never : state.Start.AddHours(offer.Duration);

    /// <summary>
    /// Bounds include the lower value and exclude the upper: 3 and 7 admit 3 to 6. Days since
    /// registration are whole days, so 47 hours count as 1. An IsSkinUnlocked of 0 drops the agent
    /// condition; otherwise the player must own that agent at a rank within the bounds.
    /// </summary>
    private static bool IsFor(SpecialOfferData offer, PlayerRequest request)
    {
        const int spent = 0;
        var player = request.Player;
        return IsWithin((request.Now - player.Registered).Days, offer.RegTimeMoreDay, offer.RegTimeLessDay)
            && IsWithin(player.DaysAway, offer.LastLoginElapsedTimeMore, offer.LastLoginElapsedTimeLess)
            && IsWithin(spent, offer.SpendUsdMore, offer.SpendUsdLess)
            && (
                offer.IsSkinUnlocked == 0
                || player.Agents.TryGetValue(offer.IsSkinUnlocked, out var agent)
                    && IsWithin(agent.Rank, offer.SkinIsMoreLvl, offer.SkinIsLessLvl)
            );
    }

    /// <summary>An upper bound of 0 or less means unbounded.</summary>
    private static bool IsWithin(int value, int from, int below) => value >= from && (below <= 0 || value < below);
}
