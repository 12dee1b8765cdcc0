/*
 * Checks purchases from start to delivery, for daily deals, special offers, bundles, upgrades,
 * briefcases and revive items. Buy picks the route that suits a row, StartBuying leaves a purchase
 * pending so that time or other purchases can intervene, and Complete brings it to its end.
 * BuyAndCheck and AssertFails compare the wallet before and after, and the client with the server.
 * Deals and offers depend on server time, which SkipHours and JumpTo move forward. Failures are
 * set up through the unreliable connection, after the test data is ready.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Events;
using Talvo.GUI;
using Talvo.Notifications;
using Talvo.Player;

namespace Talvo.Game.Tests.Store;

public class BuyingTests : StoreTest
{
    /// <summary>
    /// These services are looked up at each access, because a restart in the middle of a test can
    /// replace them.
    /// </summary>
    private static DailyDealService Deals => ServiceLocator.Get<DailyDealService>();
    private static SpecialOfferService Offers => ServiceLocator.Get<SpecialOfferService>();
    private static TimeService Time => ServiceLocator.Get<TimeService>();
    private static InventoryService Inventory => ServiceLocator.Get<InventoryService>();

    [Fact]
    public void Every_row_on_sale_is_bought_with_each_of_its_prices()
    {
        // The set holds a pair of row and price index for each purchase still to be made, so a row
        // with two prices counts twice. Free rows are left out unless they are daily deals or
        // special offers, which are claimed like purchases.
        var unbought = Balance
            .BalanceTables.Values.SelectMany(table => table.GetBalanceDataRows().Values.OfType<BuyableBalanceData>())
            .Where(row => !row.IsFree() || row is DailyDealData or BundleData { SpecialOfferId: > 0 })
            .SelectMany(row => PricesOf(row).Select(price => (row.ID, price)))
            .ToHashSet();
        GiveMoney();

        // Starter packs need their agent at a low rank; other offers need an older account or a week's absence.
        BuyAll(Balance.CharacterSkinLevels.Rows.Values.Where(rank => rank.UpgradeLevel == 0), rank => RankOf(rank) > 0);
        BuyOffers();
        // Eight days exceed the week of absence that some offers need, and the restart makes the
        // game notice the return.
        SkipHours(8 * 24);
        Restart();
        BuyOffers();
        // Now the higher ranks follow. A rank counts as owned when the agent's rank is above its
        // level: an agent at rank 2 owns the rows with levels 0 and 1.
        BuyAll(Balance.CharacterSkinLevels.Rows.Values, rank => RankOf(rank) > rank.UpgradeLevel);
        UpgradeBalanceData[] upgrades =
        [
            .. Balance.GadgetSkinUpgrades.Rows.Values,
            .. Balance.VehicleSkinUpgrades.Rows.Values,
            .. Balance.PassiveAbilityUpgradeData.Rows.Values,
        ];
        // The first level of an unlocked item belongs to the player from the start, so only that
        // one is treated as owned.
        BuyAll(upgrades, upgrade => upgrade.UpgradeLevel == 0 && IsUnlocked(upgrade.Reference));
        BuyAll(Balance.Bundles.Rows.Values.Where(bundle => bundle.SpecialOfferId == 0));
        BuyAll<BuyableBalanceData>([
            .. Balance.MysteryBoxes.Rows.Values,
            .. Balance.CollectionMaterial.Rows.Values,
            .. Balance.ReviveItems.Rows.Values,
        ]);
        // Daily deals change with time, so the test visits up to 80 windows of 6 hours, which is
        // 20 days, and stops as soon as nothing is left to buy.
        for (var hours = 0; hours < 20 * 24 && unbought.Count > 0; hours += 6)
        {
            Finish(Deals.GetDailyDeals());
            BuyAll(Enumerable.Range(1, 6).Select(slot => Deals.GetDailyDealBySlot(slot)!.DailyDealData));
            SkipHours(6);
        }

        Assert.Empty(unbought);
        Assert.True(GameState.Me.IsPremium);

        void BuyOffers()
        {
            Finish(ServiceLocator.Get<AccountService>().UpdatSpecialOffers());
            Run();
            // The offers are copied into a list first, because a purchase can change Infos while
            // the loop is still going through it.
            BuyAll([.. Offers.Infos.Values.Select(offer => offer.BundleData)]);
        }

        // A new player already owns some ranks and skill levels, which therefore cannot be bought.
        void BuyAll<T>(IEnumerable<T> rows, Func<T, bool>? isOwned = null)
            where T : BuyableBalanceData
        {
            // The pair is removed before ownership is checked. An owned row therefore also leaves
            // the set, and a deal that returns in a later window is not bought twice.
            foreach (var row in rows)
            foreach (var price in PricesOf(row))
                if (unbought.Remove((row.ID, price)) && isOwned?.Invoke(row) != true)
                    BuyAndCheck(row, price);
        }
    }

    [Fact]
    public void A_purchase_whose_response_is_lost_blocks_the_screen_until_it_succeeds_and_is_charged_once()
    {
        var rows = OneOfEachKind();
        List<bool> areBlocked = [];
        // The disturbance begins only after the rows have been prepared, so that the setup itself
        // is not affected.
        Driver.Connection.ChooseOutcome = LoseTwice;

        foreach (var row in rows)
        {
            BuyAndCheck(row, price: 0);
            Assert.Empty(Messages);
        }

        // Each row needs three attempts, two lost and one successful, and the waiting popup has to
        // be open during all of them.
        Assert.Equal(Enumerable.Repeat(true, rows.Length * 3), areBlocked);
        Assert.All(TakeErrors(), error => Assert.Equal("Null response returned", error));

        UnreliableConnection.Outcome? LoseTwice(string endpoint)
        {
            if (!endpoint.StartsWith("inventory/buy_") && endpoint != "inventory/upgrade_item")
                return UnreliableConnection.Outcome.Sent;
            areBlocked.Add(GuiActions.IsOpen(nameof(GUIWaitingPopup)));
            // The attempt has just been added, so the count runs 1, 2, 3 for a row: the remainders
            // 1 and 2 lose the response, and 0 lets it through. The server has already booked the
            // first attempt, so a repeat must not be charged again.
            return areBlocked.Count % 3 > 0 ? UnreliableConnection.Outcome.ResponseLost : UnreliableConnection.Outcome.Sent;
        }
    }

    [Fact]
    public void A_purchase_that_the_server_refuses_shows_one_message()
    {
        var rows = OneOfEachKind();
        var before = Wallet();
        // Null leaves requests to other endpoints without a chosen outcome.
        Driver.Connection.ChooseOutcome = path => path.StartsWith("inventory/") ? UnreliableConnection.Outcome.Refused : null;

        foreach (var row in rows)
        {
            Assert.False(Complete(Buy(row, price: 0)));
            Assert.Single(Messages);
        }

        Assert.Equal(before, Wallet());
        // The refusals are expected to log errors, which are taken here without a closer look.
        TakeErrors();
    }

    [Fact]
    public void A_sold_out_deal_is_rejected_until_its_next_window()
    {
        var deal = Deals.GetDailyDealBySlot(3)!;
        Assert.True(Complete(StartBuying(deal.DailyDealData)));
        Finish(Deals.GetDailyDeals());
        Assert.True(Deals.GetDailyDealBySlot(3)!.IsBought);

        // The data of the old deal is used again, as if the player still had it on the screen.
        AssertFails(deal.DailyDealData);

        Assert.Equal([Localize(LocalizationKeys.PURCHASE_LIMIT_REACHED)], Messages);
        Assert.Equal("Network error. Status code: BadRequest", TakeErrors()[0]);
        Assert.Equal(new DateTime(2025, 3, 4, 6, 0, 0), deal.EndDate);
        SkipHours(6);
        // The object from before the jump has expired, while the same slot already offers a deal
        // that can be bought.
        Assert.Equal((true, true), (deal.Expired, Deals.GetDailyDealBySlot(3)!.IsBuyable));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bought_free_deal_asks_for_notifications_only_while_they_are_off(bool areOn)
    {
        ServiceLocator.Get<TalvoLocalNotificationService>().CanSendLocalNotifications = areOn;
        var deal = Deals.GetDailyDealBySlot(1)!;

        Assert.True(Complete(StartBuying(deal.DailyDealData)));

        Assert.Equal(!areOn, deal.NeedNotCompletedComponent);
    }

    [Fact]
    public void A_deal_that_ends_during_its_video_is_delivered()
    {
        // A free deal would be delivered without a video, so windows are skipped until slot 3
        // holds one that is not free.
        while (Deals.GetDailyDealBySlot(3)!.DailyDealData.IsFree())
            SkipHours(6);
        var deal = Deals.GetDailyDealBySlot(3)!;
        JumpTo(deal.EndDate.AddMinutes(-1));
        var purchase = StartBuying(deal.DailyDealData);
        WaitFor(() => IsVideoPlaying);

        JumpTo(deal.EndDate.AddMinutes(1));

        // This makes sure that the slot has really moved on. Otherwise the delivery below would
        // prove nothing.
        Assert.NotEqual(deal.DailyDealData, Deals.GetDailyDealBySlot(3)!.DailyDealData);
        Assert.True(Complete(purchase));
    }

    [Fact]
    public void A_deal_is_delivered_after_its_video_if_another_one_was_bought_meanwhile()
    {
        GiveMoney();
        while (Deals.GetDailyDealBySlot(3)!.DailyDealData.IsFree())
            SkipHours(6);
        var withVideo = StartBuying(Deals.GetDailyDealBySlot(3)!.DailyDealData);
        WaitFor(() => IsVideoPlaying);

        // The second purchase starts while the video of the first is still playing.
        var withMoney = StartBuying(Deals.GetDailyDealBySlot(4)!.DailyDealData);

        // The values are evaluated from left to right, so the purchase with money is completed
        // first and the one with the video after it.
        Assert.Equal((true, true), (Complete(withMoney), Complete(withVideo)));
    }

    [Fact]
    public void An_offer_that_ends_during_its_payment_is_delivered()
    {
        var bundle = Bundle(BundleType.WelcomeOffer);
        var end = Offers.GetInfo(bundle.ID)!.EndDate;
        JumpTo(end.AddMinutes(-1));
        var purchase = StartBuying(bundle);
        // The message is the store's question about the payment. It stays unanswered during the
        // jump, so the offer ends in the middle of the payment.
        WaitForMessage();

        JumpTo(end.AddMinutes(1));

        Assert.True(Complete(purchase));
        Assert.True(Assert.Single(ReadServerPlayer().Payments).IsDelivered);
    }

    [Fact]
    public void An_expired_offer_is_rejected_before_the_payment()
    {
        SkipHours(72);

        AssertFails(Bundle(BundleType.WelcomeOffer));

        // A single message means that the store's question did not appear, so the offer was
        // rejected before any payment.
        Assert.Equal([Localize(LocalizationKeys.SPECIALOFFERNA)], Messages);
    }

    [Fact]
    public void A_cancelled_payment_shows_nothing_after_the_stores_question()
    {
        AssertFails(Bundle(BundleType.HardCurrencyPack1), cancels: true);

        Assert.Matches(@"^Buy “Handful of diamonds” for \$0.99\?$", Assert.Single(Messages));
        // Cancelling leaves a trace in the log, but the player sees no further message.
        Assert.Equal(["OnPurchaseFailed: UserCancelled"], TakeErrors());
    }

    [Fact]
    public void A_payment_does_not_start_while_the_server_is_away()
    {
        // Only the next health check fails, and that is enough to stop the purchase before the
        // store asks its question.
        Driver.Connection.DisturbNext("health_check", UnreliableConnection.Outcome.Refused);

        AssertFails(Bundle(BundleType.HardCurrencyPack1));

        Assert.Equal([Localize(LocalizationKeys.PURCHASEFAILED)], Messages);
        TakeErrors();
    }

    [Fact]
    public void A_video_that_is_closed_early_buys_nothing()
    {
        var before = Wallet();
        var purchase = StartBuying(Bundle(BundleType.Energy1BundleVideo));
        WaitFor(() => IsVideoPlaying);
        Assert.Equal(LocalizationKeys.PLACEHOLDERVIDEO_NOREWARD, VideoCloseText);

        // Closing the video before its end counts as a cancellation, so neither the wallet nor the
        // deal may change.
        Press(KeyCode.Escape);

        Assert.False(Complete(purchase));
        Assert.Equal([Localize(LocalizationKeys.ADSCANCELED)], Messages);
        Assert.Equal(before, Wallet());
    }

    private static void SkipHours(int hours) => JumpTo(Time.GetServerTime().AddHours(hours));

    /// <summary>A response that was under way during the jump carries the old server time, so the time is requested again.</summary>
    private static void JumpTo(DateTime time)
    {
        SkipTo(time);
        Finish(Http.Send(group: null, "get_server_time", new()));
        Run();
    }

    /// <summary>
    /// Gives the indexes of the prices that can be used. A row without a second price has only
    /// index 0. With a second price it has both, or only index 1 if the first is not valid.
    /// </summary>
    private static int[] PricesOf(BuyableBalanceData row) =>
        row.HasPrice2()
            ? row.IsValidPrice(0, 0)
                ? [0, 1]
                : [1]
            : [0];

    private static int RankOf(CharacterSkinLevelData rank) =>
        GameState.Me.Inventory.GetCharaterSkin(rank.Reference)!.DisplayCurrentLevelIndex;

    private static bool IsUnlocked(uint item) => ((UpgradeableItem)GameState.Me.Inventory.GetItem(item)!).IsUnlocked();

    /// <summary>
    /// The order of the cases matters. Ranks of agents are upgrades by type, but are excluded from
    /// the first case and go on to the later ones. Rows with two prices need a route that takes the
    /// price index, which StartBuying does not.
    /// </summary>
    private static async Task<bool> Buy(BuyableBalanceData row, int price) =>
        row switch
        {
            UpgradeBalanceData and not CharacterSkinLevelData => (await Menus.UpgradeItem(row, price)).Success,
            ReviveItemData => await Inventory.BuyAndUseItem(row.ID, price, 1),
            _ when row.HasPrice2() => (await Inventory.CheckAndBuy(row, price, 1, needRewardPopup: false)).Success,
            _ => await StartBuying(row),
        };

    /// <summary>Gives the player money, and returns a row of each kind that coins, diamonds or videos buy.</summary>
    private BuyableBalanceData[] OneOfEachKind()
    {
        GiveMoney();
        // Time moves first and the offers and deals are requested afterwards, so that the rows
        // returned are on sale at the new time.
        SkipHours(48);
        Finish(ServiceLocator.Get<AccountService>().UpdatSpecialOffers());
        Finish(Deals.GetDailyDeals());
        Run();
        var agent = GameState.Me.Settings.SelectedCharacter;
        return
        [
            Offers.Infos.Values.First(offer => offer.BundleData.HasPriceCurrency(CurrencyKeys.General, 0)).BundleData,
            Deals.GetDailyDealBySlot(3)!.DailyDealData,
            Bundle(BundleType.SoftCurrencyPack1),
            Bundle(BundleType.Energy1BundleVideo),
            Balance.MysteryBoxes.Get((uint)Definitions.MysteryBoxType.CommonBox),
            Inventory.GetReviveItem(0),
            agent.NextSkinLevel!.BalanceReference,
            agent.Abilities[0].NextUpgradeBalanceReference!,
        ];
    }

    /// <summary>
    /// Sets a large amount of each currency on the server, apart from energy and the entries for
    /// payments and videos. The client knows of it only after the reload.
    /// </summary>
    private void GiveMoney()
    {
        EditServerPlayer(player =>
        {
            foreach (var currency in Balance.Currencies.Rows.Values.Where(row => !row.IsIAP() && !row.IsVideo() && !row.IsEnergy()))
                player.Items[currency.ID] = 10_000_000;
        });
        Finish(GameActions.ReloadPlayer());
    }

    /// <summary>Checks that exactly the price was taken, that the announced gains arrived, and that the server agrees.</summary>
    private void BuyAndCheck(BuyableBalanceData row, int price)
    {
        var expected = Wallet();
        Dictionary<uint, int> gains = [];
        var bought = EventLocator.Find<UserEvents>().InventoryItemsBought;
        // The listener is attached for this one purchase only, so gains from others do not enter
        // the sum.
        bought.AddListener(Record);
        Assert.True(Complete(Buy(row, price)), $"{row.Desc} ({row.ID}), price {price}: {string.Join(" / ", Messages)}");
        bought.RemoveListener(Record);

        // Upgrades and revive items must announce no gains, and all other rows must announce some.
        // The comparison checks both directions.
        Assert.Equal(row is UpgradeBalanceData or ReviveItemData, gains.Count == 0);
        // Real payments and videos take nothing from the wallet, so only prices in other known
        // currencies are subtracted.
        foreach (var (id, amount) in row.GetPrice(price))
            if (Balance.Currencies[id] is { } currency && !currency.IsIAP() && !currency.IsVideo())
                expected[id] -= amount;
        // Gains that have no entry in the wallet cannot be compared here and are passed over.
        foreach (var (id, amount) in gains.Where(gain => expected.ContainsKey(gain.Key)))
            expected[id] += amount;
        Assert.Equal(expected, Wallet());
        AssertClientMatchesServer();

        // Each announcement replaces the one before, so the gains of a purchase have to arrive in
        // a single event.
        Task Record(InventoryChanges changes) => Task.FromResult(gains = changes.GetAllChangedItems());
    }

    /// <summary>
    /// Completes a purchase that must not succeed and checks that neither side has booked anything.
    /// With cancels set, the store's question is declined instead of accepted.
    /// </summary>
    private void AssertFails(BuyableBalanceData row, bool cancels = false)
    {
        var before = Wallet();
        Assert.False(Complete(StartBuying(row), cancels));
        Assert.Equal(before, Wallet());
        AssertClientMatchesServer();
    }
}
