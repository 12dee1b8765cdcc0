/*
 * Drives the popups that stand between a wish to buy and the purchase: missing currency,
 * confirmation, level lock, starter pack and energy refill. The tests start a purchase or a
 * controller as a task, tap buttons while it waits, and then finish the task to read its answer.
 * The order matters, because the task ends only after its popup has been answered. Wallet amounts
 * taken beforehand show what was charged.
 */
using Korvat.Analytics;
using Talvo.Balance.Data;
using Talvo.GameMode;
using Talvo.GUI;
using MysteryBoxType = Talvo.Definitions.MysteryBoxType;

namespace Talvo.Game.Tests.Store;

public sealed class PurchasePopupTests : StoreScreenTest
{
    [Fact]
    public void A_shortage_offers_the_smallest_pack_that_covers_it_the_next_and_the_largest()
    {
        (int Missing, int[] Orders)[] cases = [(1000, [1, 2, 6]), (1001, [2, 3, 6]), (33_000, [5, 6]), (70_000, [6]), (70_001, [4, 5, 6])];
        foreach (var (missing, orders) in cases)
        {
            BuyMoreController popup = new(new(new() { [Coins] = missing }, Bundle(BundleType.WelcomeOffer), 0));
            Finish(popup.ShowAsync(alignZpos: true));

            Assert.Equal(orders, Shown<GUIStoreItemDisplay>().Select(card => card.Fields.DataRow.Data.Order));
            // Each popup has to be gone before the next case, because Shown would otherwise also
            // find its cards.
            Finish(popup.CloseAsync());
            WaitUntilClosed<GUIBuyMore>();
        }
    }

    [Fact]
    public void Short_of_coins_and_then_of_diamonds_the_player_buys_both_and_the_first_purchase_goes_through()
    {
        // Both currencies are emptied so that the box lacks coins and the coin pack that would
        // supply them lacks diamonds.
        Give((CurrencyType.SoftCurrency, 0), (CurrencyType.HardCurrency, 0));
        var purchase = StartBuying(Balance.MysteryBoxes.Get((uint)MysteryBoxType.CommonBox));

        WaitForView<GUIBuyMore>();
        Tap("OnBuy", CardOf((uint)BundleType.SoftCurrencyPack1));
        // This card appears because the tap on the coin pack found no diamonds. Once the diamonds
        // arrive, the coin pack and then the box are bought without another tap on either.
        Tap("OnBuy", CardOf((uint)BundleType.HardCurrencyPack1));

        Assert.True(Complete(purchase));
        // The diamond pack brings 80 and the coin pack costs 20, so 60 remain.
        Assert.Equal(80 - 20, Owned(Diamonds));
        Assert.Empty(Shown<GUIBuyMore>());
        AssertClientMatchesServer();
    }

    [Fact]
    public void Cancelling_the_offer_of_packs_buys_nothing()
    {
        var before = Wallet();
        var purchase = StartBuying(Bundle(BundleType.SoftCurrencyPack6));
        WaitForView<GUIBuyMore>();

        Tap("OnCancel");

        Assert.False(Finish(purchase));
        Assert.Equal(before, Wallet());
    }

    [Theory]
    [InlineData(CurrencyType.SoftCurrency, nameof(GUIStoreCurrencies))]
    [InlineData(CurrencyType.Material21Currency, nameof(GUIStoreBriefcases))]
    public void The_list_of_missing_items_leads_to_the_page_that_sells_the_first(CurrencyType first, string page)
    {
        // The second entry is the same in both cases, so the page that opens depends on the first
        // alone.
        Dictionary<uint, int> missing = new() { [(uint)first] = 5, [(uint)CurrencyType.Material11Currency] = 3 };
        Finish(new NotEnoughMoneyController(new(missing, Bundle(BundleType.WelcomeOffer), 0)).ShowAsync(alignZpos: true));

        Tap("OnStore");

        WaitFor(() => GuiActions.IsOpen(page));
        Assert.Empty(Shown<GUINotEnoughMoney>());
    }

    [Fact]
    public void The_confirmation_shows_and_reports_the_price_that_will_be_charged()
    {
        List<(string Name, JObject Data)> events = [];
        ServiceLocator.Get<AnalyticsService>().AddProvider(new EventRecorder(events));
        var box = Balance.MysteryBoxes.Get((uint)MysteryBoxType.CommonBox);

        Assert.Equal(("400", $"{Coins}"), Confirm(box));
        // One key makes the same box free, and the reported currency changes from coins to the
        // key. Confirm closes the popup without buying, so the box and the key are still there for
        // the next call.
        Give((CurrencyType.LootboxKeyCommonCurrency, 1));
        Assert.Equal(("FREE", $"{(uint)CurrencyType.LootboxKeyCommonCurrency}"), Confirm(box));
        Assert.Equal(("$1.99", null), Confirm(Bundle(BundleType.WelcomeOffer)));

        (string Label, string? ReportedCurrency) Confirm(BuyableBalanceData item)
        {
            events.Clear();
            var question = Menus.ShowConfirmPopup(GameState.Me, item);
            // Cuts the label at its first tag, so only the price in front of it is compared.
            var label = WaitForView<GUIConfirmBuyPopup>().SceneObject.FindInChildren("PriceValue")!.Get<TextLabel>()!.Text.Split('<')[0];
            Tap("OnClose");
            Assert.False(Finish(question));
            // If no such event was sent, Find returns an empty tuple and the chain yields null
            // instead of throwing. Clearing the list at the start keeps events of earlier calls
            // out.
            return (label.ToUpperInvariant(), events.Find(sent => sent.Name == "StorePurchaseStart").Data?["PriceType"].AsString());
        }
    }

    [Fact]
    public void A_level_lock_is_explained_before_anything_is_asked_or_charged()
    {
        var before = Wallet();
        var locked = new BundleData(new JObject { ["id"] = (uint)BundleType.SoftCurrencyPack1, ["userlevelrequirement"] = 30 });

        // A confirmation is requested, yet the lock must be the only message, which shows that the
        // level is checked first.
        Assert.False(Complete(Menus.BuyItem(locked, 1, needRewardPopup: true, needConfirm: true)).Success);

        Assert.Equal(["You can buy this from level 30."], Messages);
        Assert.Equal(before, Wallet());
    }

    [Fact]
    public void A_starter_pack_is_sold_in_its_popup_which_never_opens_for_an_agent_without_one()
    {
        // Without a pack to offer the answer is true at once, so a caller can simply go on.
        Assert.True(Finish(new BuyStarterPackPopupController(new((uint)CharacterSkinType.Rennik2)).WaitForResponse()));
        Assert.Equal(0, Count<GUIBuyStarterPackPopup>());

        Finish(ServiceLocator.Get<AccountService>().UpdatSpecialOffers());
        Run();
        var coins = Owned(Coins);
        var declined = new BuyStarterPackPopupController(new((uint)CharacterSkinType.Rennik1)).WaitForResponse();
        Tap("OnBuy");
        Tap("OnClose", WaitForView<GUIConfirmBuyPopup>().SceneObject);
        // Closing the confirmation also ends the starter pack popup with false, so the second
        // attempt needs a new controller.
        Assert.False(Finish(declined));

        var offer = new BuyStarterPackPopupController(new((uint)CharacterSkinType.Rennik1)).WaitForResponse();
        Tap("OnBuy");
        Tap("OnBuy", WaitForView<GUIConfirmBuyPopup>().SceneObject);

        Assert.True(Complete(offer));
        Assert.Equal(coins + 10_000, Owned(Coins));
        WaitUntilClosed<GUIBuyStarterPackPopup>();
    }

    [Theory]
    [InlineData("VideoStoreItem", 3, 0)]
    [InlineData("BundleStoreItem", 10, 20)]
    public void A_mission_without_energy_offers_a_refill_and_then_starts(string card, int energy, int price)
    {
        var campaign = ServiceLocator.Get<GameModeService>().CreateCampaign(RequestBodies.Campaign);
        Finish(GameActions.SpendCampaignEnergy());
        var diamonds = Owned(Diamonds);
        Finish(GameActions.ReopenHub(ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()));
        // With no energy left the start fails and leaves the refill popup open for the tap below.
        Assert.False(Finish(GameActions.StartCampaign()));

        Tap($"{card}/OnBuy");
        TakeReward();

        Assert.Empty(Shown<GUIOutOfEnergy>());
        Assert.Equal((energy, diamonds - price), (campaign.GetActualEnergy(), Owned(Diamonds)));
        Assert.True(Finish(GameActions.StartCampaign()));
    }

    [Fact]
    public void The_energy_popup_stays_open_through_a_level_up()
    {
        Finish(GameActions.SpendCampaignEnergy());
        Assert.False(Finish(GameActions.StartCampaign()));
        var popup = WaitForView<GUIOutOfEnergy>();
        var level = Balance.GetXpSystemDataByLevel(ReadServerPlayer().Level + 1)!;
        // Grants the XP listed for the next level, so that a level-up is due while the energy
        // popup is open.
        Give((CurrencyType.XPCurrency, level.XP));

        Finish(Menus.HandleLevelUp(showLevelUp: false));
        WaitForView<GUILevelUp>();
        Press(KeyCode.Escape);
        WaitUntilClosed<GUILevelUp>();

        // Taps through the reference taken before the level-up, which proves that the same popup
        // survived and that Escape closed only the one on top.
        Tap("VideoStoreItem/OnBuy", popup.SceneObject);
        WaitUntilClosed<GUIOutOfEnergy>();
    }
}
