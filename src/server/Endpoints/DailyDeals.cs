/*
 * Lists the daily deals and sells them. DealSchedule computes the windows from the date and the
 * balance, so the player's state holds only the start of the last window bought in each slot. Buy
 * finds the window that matches the request, rejects it if that stored start covers it, then takes
 * the price, marks the slot and grants the item. WriteTo builds the listing on a response that the
 * caller provides.
 */
using Talvo.AdvertisementCallback;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Daily deal endpoints. Each slot sells once per time window.</summary>
internal static class DailyDeals
{
    /// <summary>How long after a window's end a purchase that started within it is still accepted.</summary>
    private static readonly TimeSpan GracePeriod = TimeSpan.FromMinutes(10);

    [Endpoint("inventory/get_daily_deals")]
    public static JObject Get(PlayerRequest request)
    {
        var response = new JObject();
        WriteTo(response, request);
        return response;
    }

    [Endpoint("inventory/buy_daily_deal")]
    public static JObject Buy(PlayerRequest request)
    {
        var deal = request.Row(REFERENCE, request.Balance.DailyDeal);
        // The client's start time counts only within the last ten minutes. At 12:05, a start of
        // 11:58 is used as it is, while 11:00 is raised to 11:55 and a future time is lowered to
        // 12:05.
        var startTicks = Math.Clamp(request.Number<long>(PURCHASE_START_TIME), (request.Now - GracePeriod).Ticks, request.Now.Ticks);
        // The current window comes first; the start time matters only if the deal is no longer in
        // the slot.
        var window =
            FindWindow(request.Now)
            ?? FindWindow(new(startTicks, DateTimeKind.Utc))
            ?? throw new TalvoException("The deal is not in this slot now.", TalvoServerErrorCode.DailyDealSlotError);
        // A slot without a purchase yields the default date, which lies before the window's start.
        if (IsBought(window, request))
            throw new TalvoException("The deal was already bought.", TalvoServerErrorCode.PurchaseLimitReached);
        Price.Take(deal, 1, request);
        // Stores the window's start, not the purchase time. A late purchase thus marks the window
        // that ended, and the slot's current window can still be bought.
        request.Player.BoughtDeals[window.Slot] = window.Start;
        GrantedItems.Give(deal, 1, request.Ledger);
        // A free slot returns the id of a video offer for the same item; other slots take the next
        // number of the player's run counter.
        return new()
        {
            [TRANSACTION_LOG_ID] = window.IsFreeSlot
                ? VideoRewards.Offer(AdvertisementRewardType.BuyFreeDailyDeal, deal.RewardID, deal.RewardValue, request)
                : ++request.Player.LastRun,
        };

        // Slot, deal and time must all match, so a deal cannot be bought through a slot that does
        // not offer it.
        DealWindow? FindWindow(DateTime time) =>
            DealSchedule
                .Of(time, request.Balance)
                .FirstOrDefault(window => window.Slot == request.Number<int>(SLOT) && window.Deal == deal && window.Contains(time));
    }

    /// <summary>Writes all windows of today and tomorrow, and which of the current ones are bought.</summary>
    public static void WriteTo(JObject response, PlayerRequest request)
    {
        DealWindow[] windows =
        [
            .. DealSchedule.Of(request.Now, request.Balance),
            .. DealSchedule.Of(request.Now.AddDays(1), request.Balance),
        ];
        response[DEALS] = new JArray(
            windows.Select(window => new JObject
            {
                [SLOT] = window.Slot,
                [DEAL_REFERENCE] = window.Deal.ID,
                [UPDATE_DATE] = $"{window.Start.Date:s}",
                [UPDATE_COUNT] = window.UpdateCount,
            })
        );
        // Without the time check, windows that ended earlier today would be listed too, because a
        // later purchase in their slot marks them as bought.
        response[PURCHASED_DEALS] = new JArray(
            from window in windows
            where window.Contains(request.Now) && IsBought(window, request)
            select new JObject
            {
                [SLOT] = window.Slot,
                [PURCHASE_COUNT] = 1,
                [UPDATE_COUNT] = window.UpdateCount,
            }
        );
    }

    /// <summary>Only the latest purchase of a slot is stored, so earlier windows count as bought too.</summary>
    private static bool IsBought(DealWindow window, PlayerRequest request) =>
        request.Player.BoughtDeals.GetValueOrDefault(window.Slot) >= window.Start;
}
