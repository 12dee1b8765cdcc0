/*
 * Checks the daily deals: which ones are offered, when they can be bought, and the bonus for
 * watching a video afterwards. Request looks up a deal in the current list and builds the purchase
 * from it. The purchase returns a "trlogid", and Bonus uses that number to claim the extra reward
 * for the same transaction, so a claim has to follow its purchase or run.
 */
using Talvo.Balance;
using static Talvo.Definitions.TalvoServerErrorCode;

namespace Talvo.Server.Tests;

/// <summary>The clock starts at 01:25. Slot 3 is free and changes every six hours.</summary>
public class DailyDealTests : ServerTest
{
    private const string BuyDeal = "inventory/buy_daily_deal";
    private const string ClaimBonus = "advertisement/advertisement_reward";
    private const int Slot = 3;

    [Fact]
    public async Task Every_window_of_two_days_has_a_deal_and_no_row_is_in_two_slots()
    {
        var balance = await Player.LoadBalance(await Player.Login());

        // GroupBy keeps the order of first appearance, so the comparison of the keys also checks
        // that today is listed before tomorrow.
        var days = (await Deals()).GroupBy(deal => deal["updateDate"].AsString()).ToList();

        Assert.Equal(["2025-01-01T00:00:00", "2025-01-02T00:00:00"], days.Select(day => day.Key));
        foreach (var day in days)
        {
            // The numbers are deals per slot and day. The third is 4 because a slot that changes
            // every six hours has 24 / 6 windows.
            Assert.Equal([1, 3, 4, 1, 2, 2], day.CountBy(deal => (int)deal["slot"]).Select(slot => slot.Value));
            // A row must be unique within one day only; it may return on the next.
            Assert.Distinct(day.Select(deal => (uint)deal["reference"]));
            foreach (var deal in day)
            {
                var row = balance.DailyDeal.Get(deal["reference"]);
                // Comparing two conditions checks both directions: slots up to 3 must be free or
                // cost a video, and higher slots must be neither.
                Assert.Equal((int)deal["slot"] <= 3, row.IsFree() || row.HasPriceCurrency(CurrencyKeys.Video, 0));
            }
        }
    }

    [Fact]
    public async Task A_slot_sells_once_per_window()
    {
        var (first, second) = (await Request(window: 1), await Request(window: 2));
        await AssertRefused(DailyDealSlotError, BuyDeal, second);
        await Player.Send(BuyDeal, first);

        await AssertRefused(PurchaseLimitReached, BuyDeal, first);
        Assert.Equal("""[{"slot":3,"purchaseCount":1,"updateCount":1}]""", (await Progress())["purchased_deals"].ToJson());

        // The clock moves from 01:25 to 07:25, into the second window that starts at 06:00. The
        // same request that was refused before now goes through, and the purchase in window 1 does
        // not block it.
        Clock.Now += TimeSpan.FromHours(6);
        await Player.Send(BuyDeal, second);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(30, false)]
    public async Task A_purchase_may_end_shortly_after_its_window(int minutesLate, bool isSold)
    {
        // The purchase starts at 05:59:55, five seconds before the window ends. One minute later,
        // at 06:00:55, it is still accepted; at 06:29:55 it is not.
        Clock.Now = Clock.Now.Date.AddHours(6).AddSeconds(-5);
        var request = await Request(window: 1);
        Clock.Now += TimeSpan.FromMinutes(minutesLate);

        var (_, response) = await Player.Post(BuyDeal, request);

        Assert.Equal(isSold ? 0 : (int)DailyDealSlotError, (int)response["errorcode"]);
    }

    [Fact]
    public async Task A_video_doubles_a_free_deal_once()
    {
        var balance = await Player.LoadBalance(await Player.Login());
        var request = await Request(window: 1);
        var deal = balance.DailyDeal.Get(request["ref"]);
        long id = (await Player.Send(BuyDeal, request))["trlogid"];

        // Neither a type that does not fit the transaction nor an unknown number may use up the
        // claim, because the correct request has to succeed afterwards.
        await AssertRefused(AdNetworkRewardMismatch, ClaimBonus, Bonus(type: 1, id));
        await AssertRefused(AdNetworkRewardMissing, ClaimBonus, Bonus(type: 3, id + 1));
        var bonus = await Player.Send(ClaimBonus, Bonus(type: 3, id));

        Assert.Equal(deal.RewardValue, bonus.Gained(InventoryChangeType.BonusReward, deal.RewardID));
        await AssertRefused(RewardAlreadyClaimed, ClaimBonus, Bonus(type: 3, id));
    }

    [Theory]
    [InlineData("episode/complete_level", 1)]
    [InlineData("endless_event/send_score", 2)]
    public async Task A_video_after_a_run_pays_the_configured_bonus(string endpoint, int type)
    {
        var run = await Player.Send(endpoint, RequestBodies.SendScore(100));

        // The type must match what the number refers to: 1 for a level, 2 for an endless run,
        // while a purchased deal needs 3.
        var bonus = await Player.Send(ClaimBonus, Bonus(type, run["trlogid"]));

        Assert.Equal(150, bonus.Gained(InventoryChangeType.BonusReward, (uint)CurrencyType.SoftCurrency));
    }

    private static JObject Bonus(int type, long id) => new() { ["advertisement_reward_type"] = type, ["trlogid"] = id };

    private async Task<JArray> Deals() => (await Player.Send("inventory/get_daily_deals"))["deals"].AsArray();

    /// <summary>A buy request, started now, for the deal in one of today's windows.</summary>
    private async Task<JObject> Request(int window)
    {
        // The list covers two days and today comes first, so First picks today's deal. Windows are
        // counted from 1.
        var deal = (await Deals()).First(deal => (int)deal["slot"] == Slot && (int)deal["updateCount"] == window);
        return new(RequestBodies.Buy(deal["reference"]), deepCopy: false) { ["slot"] = Slot, ["purchaseStartTime"] = Clock.Now.Ticks };
    }
}
