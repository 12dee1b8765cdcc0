/*
 * Opens the store's sections and checks what their cards show, charge and count. Prices and
 * amounts are read from the screen or wallet before a tap and compared afterwards, so that the
 * shown price is tested against the charged one. Purchases go through the confirmation popup and
 * TakeReward, or through StartBuying where the card itself is not under test. Tests of expiring
 * deals move time forward with the seconds argument of Run.
 */
using Talvo.GUI;
using Talvo.Notifications;

namespace Talvo.Game.Tests.Store;

public sealed class StorePageTests : StoreScreenTest
{
    private static DailyDealService Deals => ServiceLocator.Get<DailyDealService>();

    private static OffersContainer Offers => Shown<OffersContainer>().Single();

    [Fact]
    public void The_store_opens_on_the_requested_section()
    {
        (StoreOpenType Type, Func<Component> Section)[] cases =
        [
            (StoreOpenType.None, WaitForView<OffersContainer>),
            (StoreOpenType.FreeItems, WaitForView<FreeDailyDealsContainer>),
            (StoreOpenType.HardCurrency, WaitForView<HardCurrencyContainer>),
            (StoreOpenType.SoftCurrency, WaitForView<SoftCurrencyContainer>),
            (StoreOpenType.MysteryBox, WaitForView<BriefCasesContainer>),
        ];
        foreach (var (type, section) in cases)
        {
            OpenStore(type);
            Run(20);
            // The returned position is not used; the call serves as the check and depends on
            // failing when the button cannot be reached. Run gives the store time to settle on its
            // section first.
            GuiActions.PositionOf("OnBuy", section().SceneObject);
        }

        Tap("OnStoreSoftCurrency");
        GuiActions.PositionOf("OnBuy", CardOf((uint)BundleType.SoftCurrencyPack6));
        Tap("OnStoreHardCurrency");
        GuiActions.PositionOf("OnBuy", CardOf((uint)BundleType.HardCurrencyPack1));
    }

    [Fact]
    public void A_page_chosen_in_the_open_store_starts_at_its_top()
    {
        // Starts on another section, so that the first diamond pack can only be reached if the
        // page change resets the scroll position.
        OpenStore(StoreOpenType.MysteryBox);
        Tap("OnCurrencies");
        GuiActions.PositionOf("OnBuy", CardOf((uint)BundleType.HardCurrencyPack1));
    }

    [Fact]
    public void A_price_in_dollars_is_written_as_in_a_newly_chosen_language()
    {
        // German puts a comma in the number and a non-breaking space before the dollar sign; an
        // ordinary space would not match. English comes last, so the test also ends in it.
        foreach (var (language, price) in (ReadOnlySpan<(string, string)>)[("de", "0,99\u00a0$"), ("en", "$0.99")])
        {
            Finish(GameActions.SetLanguage(language));
            OpenStore(StoreOpenType.HardCurrency);
            var button = CardOf((uint)BundleType.HardCurrencyPack1).FindInChildren("OnBuy")!;
            Assert.Equal(price, button.GetInChildren<TextLabel>()!.PlainText);
        }
    }

    [Fact]
    public void A_double_click_on_a_pack_charges_the_shown_price_once()
    {
        OpenStore(StoreOpenType.SoftCurrency);
        var card = CardOf((uint)BundleType.SoftCurrencyPack1);
        // Worked out before the first click. A second charge would take the price twice and add
        // 2000 coins instead of 1000.
        var expected = (Owned(Diamonds) - PriceOn(card), Owned(Coins) + 1000);

        DoubleClick("OnBuy", card);
        DoubleClick("OnBuy", WaitForView<GUIConfirmBuyPopup>().SceneObject);
        TakeReward();

        Assert.Equal(expected, (Owned(Diamonds), Owned(Coins)));
        AssertClientMatchesServer();
    }

    [Fact]
    public void A_deal_is_confirmed_charged_as_shown_and_then_sold_out()
    {
        // Gives enough of both currencies, so that the deal can be paid for whichever of them it
        // costs.
        Give((CurrencyType.HardCurrency, 500), (CurrencyType.SoftCurrency, 5000));
        OpenStore(StoreOpenType.DailyDeal);
        var deal = Deals.GetDailyDealBySlot(4)!.DailyDealData;
        var (expected, price) = (Wallet(), PriceOn(CardOf(deal.ID)));

        Tap("OnBuy", CardOf(deal.ID));
        Tap("OnClose");
        // The cancelled attempt has to be checked before expected is changed below to the wallet
        // after the purchase.
        Assert.Equal(expected, Wallet());

        Tap("OnBuy", CardOf(deal.ID));
        var popup = WaitForView<GUIConfirmBuyPopup>().SceneObject;
        Assert.Equal(price, PriceOn(popup));
        DoubleClick("OnBuy", popup);
        TakeReward();

        // Subtracts the price read from the card, not the one in the balance data, so a card that
        // shows a wrong price fails the test.
        expected[deal.Price1Types[0]] -= price;
        expected[deal.RewardID] += deal.RewardValue;
        Assert.Equal(expected, Wallet());
        // The card is looked up again, so that the check sees what is shown after the sale.
        Assert.NotNull(CardOf(deal.ID).FindInChildren("Stamp_Sold"));
        Assert.Null(CardOf(deal.ID).FindInChildren("OnBuy"));
    }

    private static int StoreBadge => CountOn(Gui.Get<GUIMainNavigator>()!.Bottombar.Fields.DataRow.StoreBadge);

    [Fact]
    public void The_store_and_its_offers_count_the_free_deals_that_are_left()
    {
        OpenStore(StoreOpenType.FreeItems);
        var free = Deals.FreeDealCount;
        var keys = GameState.Me.Inventory.FreeItemCount;
        // The store badge adds the free items in the inventory, while the offers badge counts
        // deals alone. With 3 free deals and 2 such items the badges go from (5, 3) to (4, 2)
        // after one claim.
        Assert.Equal((free + keys, free), Badges());

        Complete(StartBuying(Deals.GetDailyDealBySlot(1)!.DailyDealData));

        Assert.Equal((free - 1 + keys, free - 1), Badges());

        static (int Store, int Offers) Badges() => (StoreBadge, CountOn(WaitForView<GUIStore>().TabFields.DataRow.OffersBadge));
    }

    [Fact]
    public void The_hub_counts_new_free_deals_while_the_program_stays_open_for_days()
    {
        Complete(StartBuying(Deals.GetDailyDealBySlot(1)!.DailyDealData));
        var keys = GameState.Me.Inventory.FreeItemCount;

        // A single step of 259,200 seconds stands for three days without a restart.
        Run(1, seconds: 3 * 24 * 3600);

        // FreeDealCount must be above zero, because a badge that shows just the inventory's items
        // would match even if no new deal had come.
        WaitFor(() => Deals.FreeDealCount > 0 && StoreBadge == Deals.FreeDealCount + keys);
    }

    [Fact]
    public void A_claimed_free_deal_offers_to_turn_notifications_on()
    {
        var notifications = ServiceLocator.Get<TalvoLocalNotificationService>();
        notifications.CanSendLocalNotifications = false;
        var deal = Deals.GetDailyDealBySlot(1)!.DailyDealData;
        // The deal is claimed before the store opens, so a tap on its card can only lead to the
        // question about notifications.
        Complete(StartBuying(deal));
        OpenStore(StoreOpenType.FreeItems);

        // The refusal comes first: it leaves notifications off, so that the question is asked
        // again for the second round.
        foreach (var agrees in (bool[])[false, true])
        {
            Tap("OnBuy", CardOf(deal.ID));
            Assert.Equal(Localize(LocalizationKeys.NOTIFICATIONQUESTION), WaitForMessage());
            DismissMessage(cancels: !agrees);
            Assert.Equal(agrees, notifications.CanSendLocalNotifications);
        }
    }

    [Fact]
    public void Expired_deals_are_replaced_while_the_store_is_open()
    {
        OpenStore(StoreOpenType.FreeItems);
        Finish(Deals.GetDailyDeals());

        // The second slot changes after 8 hours, while the section's countdown runs on to 12.
        foreach (var hours in (float[])[6.1f, 2])
        {
            // The steps add up to 6.1 and then 8.1 hours, so the second one ends just after the
            // change of the second slot.
            Run(1, hours * 3600);
            // A few short steps follow the jump, so that the replaced deals can arrive and be
            // shown.
            Run(4, seconds: 0.5f);
            var shown = Shown<FreeDailyDealsContainer>()
                .Single()
                .FreeDealFields.Select(row => (StoreItemDisplayModel)row.ItemSlot.Get()![0]!);
            // An expired or claimed deal left on a card would not be buyable, so all three slots
            // must hold current ones.
            Assert.Equal([true, true, true], shown.Select(card => card.DailyDealServerInfo!.IsBuyable));
        }
    }

    [Fact]
    public void The_tutorials_offer_is_found_by_name_and_its_card_goes_once_it_is_taken()
    {
        OpenStore(StoreOpenType.None);
        var count = Offers.OfferFields.Count;
        var coins = Owned(Coins);

        Tap("OnBuy", WaitForView<GUIStoreOffers>().Controller!.GetSceneObjectByName("TutorialBundle"));
        TakeReward();

        Assert.Equal((coins + 500, count - 1), (Owned(Coins), Offers.OfferFields.Count));
        // Once the offer is taken the lookup throws instead of returning null, so callers must not
        // search for it after the purchase.
        Assert.Throws<InvalidOperationException>(Offers.FindTutorialOffer);
    }

    [Fact]
    public void An_offer_counts_its_purchases_and_the_section_goes_with_the_last_offer()
    {
        // Three purchases at 38 diamonds cost 114, which leaves exactly zero at the end if each
        // one is charged once.
        Give((CurrencyType.HardCurrency, 3 * 38));
        Run(1, 3 * 24 * 3600);
        Finish(ServiceLocator.Get<AccountService>().UpdatSpecialOffers());
        Run();
        // Only this offer remains, so the whole section has to disappear once its third purchase
        // has used it up.
        StoreStates.SetOffers([Balance.SpecialOffer.Get((uint)SpecialOfferType.Gears)], hoursLeft: 0);
        OpenStore(StoreOpenType.None);

        for (var bought = 0; bought < 3; bought++)
        {
            // Read before each purchase, so the three rounds see 0 / 3, 1 / 3 and 2 / 3.
            Assert.Equal($"{bought} / 3", Offers.OfferFields[0].Count.AsString());
            Tap("OnBuy", Offers.SceneObject);
            Tap("OnBuy", WaitForView<GUIConfirmBuyPopup>().SceneObject);
            TakeReward();
        }

        Assert.Equal(0, Owned(Diamonds));
        Assert.Empty(Shown<OffersContainer>());
    }

    [Fact]
    public void The_store_can_open_on_an_agents_starter_pack()
    {
        // All offers are put on sale, so the right title below shows that the store picked out the
        // requested agent's pack among many.
        StoreStates.SetOffers(Balance.SpecialOffer.SortedData, hoursLeft: 1);

        OpenStore(StoreOpenType.SpecialOffer, (uint)CharacterSkinType.Yarla1);

        Tap("OnBuy", Offers.SceneObject);
        Assert.Equal("Yarla's luggage", WaitForView<GUIConfirmBuyPopup>().Fields.DataRow.Title.AsString());
    }

    [Fact]
    public void The_card_of_every_possible_deal_fits_in_every_language()
    {
        OpenStore(StoreOpenType.DailyDeal);
        // One slot is filled with each deal in turn, which checks them all without having to put
        // them on sale.
        var slot = Shown<StoreItemDisplaySlot>()[0];
        List<string> defects = [];

        InEveryLanguage(_ =>
        {
            foreach (var row in Balance.DailyDeal.Rows.Values)
            {
                DailyDealServerInfo deal = new()
                {
                    DailyDealData = row,
                    Slot = 1,
                    IsFree = false,
                    UpdateDate = default,
                    UpdateCount = 1,
                    EndDate = DateTime.MaxValue,
                };
                slot.UpdateModel(new(deal, isFree: false, disableConfirm: false));
                defects.AddRange(LayoutCheck.Find(slot.SceneObject));
            }
        });

        // Defects are gathered over all languages and reported together, with repeated ones listed
        // once.
        Assert.True(defects.Count == 0, string.Join('\n', defects.Distinct()));
    }

    [Fact]
    public void A_refusal_charges_nothing_and_a_stopped_server_only_delays_the_purchase()
    {
        OpenStore(StoreOpenType.SoftCurrency);
        var (card, before) = (CardOf((uint)BundleType.SoftCurrencyPack1), Wallet());

        // Only the server's copy loses its diamonds. The client still believes it can pay and
        // sends the purchase, which the server then refuses.
        EditServerPlayer(player => player.Items[Diamonds] = 0);
        Buy();
        ConfirmFailure();
        Assert.Equal(["Network error. Status code: BadRequest"], TakeErrors());
        // Gives the diamonds back, so that the next purchase can fail only because of the stopped
        // server.
        EditServerPlayer(player => player.Items[Diamonds] = before[Diamonds]);

        Driver.Server.Stop();
        Buy();
        WaitForMessage();
        // The server has to run again before the message is confirmed, because the confirmation
        // lets the purchase go on.
        Driver.Server.Start();
        ConfirmMessage();
        TakeReward();
        AssertOnlyConnectionErrors();
        // Compared with the wallet before both attempts: 1000 more coins means that only the
        // second one delivered.
        Assert.Equal(before[Coins] + 1000, Owned(Coins));
        AssertClientMatchesServer();

        void Buy()
        {
            Tap("OnBuy", card);
            Tap("OnBuy", WaitForView<GUIConfirmBuyPopup>().SceneObject);
        }
    }
}
