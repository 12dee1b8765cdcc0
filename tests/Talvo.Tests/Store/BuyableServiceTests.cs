/*
 * Tests what surrounds a purchase with game currency: its analytics event, its error handling, and
 * the daily deals, special offers and sales that decide what is on sale. Server answers are
 * scripted through Server.Responses and Server.Rejected, and messages that the server sends
 * unasked come in through Receive or the user events. Much depends on the server time, which the
 * base class sets to 13:00 on 1 January 2025. Requests are counted with TakeRequests, which hands
 * out each request once.
 */
using Korvat.Client.Network;
using Korvat.MicroTransaction;
using Talvo.Balance.Data;
using Talvo.Events;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Store;

public sealed class BuyableServiceTests : StoreServiceTest
{
    /// <summary>
    /// Each @ is replaced by the same item, so a gain is in both the inventory list and the
    /// rewards.
    /// </summary>
    private const string Gains = """{"i": [@], "irewards": {"RewardItems": [@]}}""";
    private const string Coins = """{"kind": 12, "subkind": 1, "type": 1, "subid": 2, "am": 150, "oldam": 100}""";

    private BundleData Pack => Balance.Bundles.Get(Id("16.1.1.1"));

    [Fact]
    public void A_buy_is_reported_with_its_second_price_and_its_gains()
    {
        Server.Responses["inventory/buy_item"] = Gains.Replace("@", Coins);

        Assert.True(Finish(Service<InventoryService>().CheckAndBuy(Pack, 0, 1, needRewardPopup: false)).Success);

        var (name, data) = Assert.Single(Events);
        Assert.Equal("StorePurchaseEnded", name);
        Assert.StartsWith(
            """
            {"Success":"True","BuyableName":"Pack","Reference":"0","IsFree":"False","Placement":"","BuyableID":"268501249","GameDataKind":"Bundle","PriceTypeName":"Coins","PriceType":"201392386","PriceValue":"7","InventoryChanges":[{"ItemName":"Coins","ItemID":201392386,"Amount":150}],"PurchaseHashID":"
            """,
            data.ToJson()
        );
    }

    [Fact]
    public void An_exception_during_the_buy_shows_an_error_and_removes_the_reward_listener()
    {
        // Only fetched so that the inventory service is in place when the gains arrive below.
        Service<InventoryService>();

        Assert.False(Finish(Bind(new BrokenService()).CheckAndBuy(Pack, 0, 1, needRewardPopup: true)).Success);

        Assert.StartsWith("Error during purchasing:", Assert.Single(TakeErrors()));
        Assert.Single(Gui.TakeMessages());
        // Gains that arrive after the failed buy would open a reward popup if its listener were
        // still registered.
        Receive(Gains.Replace("@", Coins));
        Assert.Empty(Gui.TakeMessages());
    }

    [Fact]
    public void Deals_follow_the_server_time_and_are_polled_only_while_the_open_store_lacks_tomorrows()
    {
        var deals = Bind(new DailyDealService());
        var store = EventLocator.Find<StoreEvents>();
        EventLocator.Find<DataLoaderEvents>().BalanceDownloaded.Raise();
        EventLocator.Find<UserEvents>().ProgressInited.Raise(1001, Read(DealsOn("2025-01-01")));

        var paid = deals.GetDailyDealBySlot(4)!;
        // The balance rows give slot 4 a length of 6 hours, so its third update of the day ends at
        // 3 x 6 = 18:00.
        Assert.Equal((false, new DateTime(2025, 1, 1, 18, 0, 0)), (paid.IsFree, paid.EndDate));
        Assert.True(deals.HasFreeItems());
        // Slot 1 holds the only free deal. One purchase for its current update uses it up.
        Receive("""{"purchased_deals": [{"slot": 1, "purchaseCount": 1, "updateCount": 1}]}""");
        Assert.False(deals.HasFreeItems());

        store.StoreOpened.Raise();
        Assert.Equal(2, CountRequestsIn(seconds: 90));
        store.StoreClosed.Raise();
        Assert.Equal(0, CountRequestsIn(seconds: 90));
        Server.Responses["inventory/get_daily_deals"] = Read(DealsOn("2025-01-02")).ToJson();
        store.StoreOpened.Raise();
        Assert.Equal(1, CountRequestsIn(seconds: 150));

        static string DealsOn(string date) =>
            $$"""
                {"deals": [{"slot": 1, "reference": 50.1.1.1, "updateDate": "{{date}}", "updateCount": 1},
                           {"slot": 4, "reference": 50.1.1.2, "updateDate": "{{date}}", "updateCount": 3}]}
                """;

        int CountRequestsIn(int seconds)
        {
            Run(seconds, 1);
            return Server.TakeRequests().Length;
        }
    }

    /// <summary>
    /// At 13:00 on 1 January, an offer that ends on 2 January is listed, while one that ended at
    /// midnight is not. A count of 1 is used up by the purchase below, and -1 stands for an offer
    /// without a limit.
    /// </summary>
    [Theory]
    [InlineData(1, "2025-01-01", "2025-01-02", true, false)]
    [InlineData(-1, "2025-01-01", "2025-01-02", true, true)]
    [InlineData(1, "2024-12-01", "2025-01-01", false, false)]
    [InlineData(1, "", "2025-01-02", false, false)]
    public void An_offer_is_listed_until_it_ends_or_is_used_up(int count, string start, string end, bool isListed, bool remains)
    {
        var offers = Bind(new SpecialOfferService());
        var bundle = Balance.Bundles.Get(Id("16.5.1.1"));
        Service<UserService>()
            .OnRefresh(
                Read(
                    $$"""{"spoff": [{"specialOfferId": 58.1.1.1, "bId": 16.5.1.1, "count": {{count}}, "startTime": "{{start}}", "endTime": "{{end}}"}]}"""
                )
            );
        Assert.Equal(isListed, offers.GetInfo(bundle.ID) != null);

        // The purchase succeeds in each row, listed or not; the rows differ in what is listed
        // before and after it.
        Assert.True(Finish(offers.CheckAndBuy(bundle, 0, 1, needRewardPopup: false)).Success);

        Assert.Equal(remains, offers.GetInfo(bundle.ID) != null);
    }

    [Fact]
    public void Sales_are_requested_once_a_day_even_after_a_failure()
    {
        var sales = Bind(new SaleService());
        Server.Responses["purchase/get_on_sale_iap"] = """{"si": {"pack": {"sp": 25}, "": {"sp": 1}}}""";
        Finish(sales.GetSales());
        SetTime(new(2025, 1, 2));
        // The request of the second day fails. It still counts as that day's request, so the third
        // call sends nothing and the sales of the first day stay in Infos.
        Server.Rejected.Add("purchase/get_on_sale_iap");

        Finish(sales.GetSales());
        Finish(sales.GetSales());

        Assert.Equal(2, Server.TakeRequests().Length);
        Assert.Equal(["GET_ON_SALE_IAP call was not sucess"], TakeErrors());
        Assert.Equal([new SaleServerInfo("pack", 25)], sales.Infos.Values);
    }

    /// <summary>
    /// The methods are not async, so the exception leaves the call itself instead of arriving in a
    /// task.
    /// </summary>
    private sealed class BrokenService : BuyableService
    {
        public override Task<KorvatWebResponse> Buy(
            BuyableBalanceData data,
            int priceIndex,
            DateTime purchaseStartTime,
            int amount,
            PurchaseResult? payment
        ) => throw new InvalidOperationException();

        public override Task<KorvatWebResponse> Upgrade(BuyableBalanceData data, int priceIndex) => throw new InvalidOperationException();
    }
}
