/*
 * Shows the store's offers, daily deals, currencies and briefcases in states that are set up on
 * the client. ShowOffers and ShowDeals open the store themselves, while ShowCurrencies and
 * ShowBriefcases tap their way on from the page that is already open, so the order in Run matters.
 * Each step puts back the sale, price, key amounts or notification setting that it changed. The
 * special offers stay replaced until Run reloads them at the end, after leaving the store.
 */
using Korvat.Core;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI;
using Talvo.Notifications;

namespace Talvo.Automation.Tours;

/// <summary>The store's three pages, with every offer, a sale, sold deals, and from no key to four.</summary>
internal sealed class StoreTour : ScreenTour
{
    /// <summary>
    /// The order matters to ShowBriefcases, which hands out keys from the front of this list.
    /// </summary>
    private static readonly CurrencyType[] Keys =
    [
        CurrencyType.LootboxKeyCommonCurrency,
        CurrencyType.LootboxKeySpecialCurrency,
        CurrencyType.LootboxKeyLegendaryCurrency,
        CurrencyType.TutorialBoxCurrency,
    ];

    protected override async Task Run()
    {
        await ShowOffers();
        await ShowDeals();
        await ShowCurrencies();
        await ShowBriefcases();
        await Gui.MainNavigator.OnAgency(this);
        await ServiceLocator.Get<AccountService>().UpdatSpecialOffers();
    }

    /// <summary>
    /// Also called while the store is open, to enter it again after the offers have been replaced.
    /// </summary>
    private static async Task Open(StoreOpenType section)
    {
        await GameActions.LeaveHub();
        await Gui.MainNavigator.ChangeNavigatorTab<StoreController>(new StoreModel(section, 0));
    }

    private async Task ShowOffers()
    {
        var offers = ServiceLocator.Get<BalanceService>().SpecialOffer.SortedData;
        StoreStates.SetOffers(offers, hoursLeft: 50);
        await Open(StoreOpenType.None);
        await Show<GUIStoreOffers>("start", 0.7f);
        var cards = Find<GUIStoreOffers>()!.SceneObject.GetInChildren<OffersContainer>()!;
        // The first card is already in the "start" picture. Each wheel step moves on by one card,
        // so the name taken from the loop's card matches the one in view.
        foreach (var card in cards.OfferFields.Skip(1))
        {
            cards.ScrollList.OnWheel(-1);
            await Show<GUIStoreOffers>($"{(SpecialOfferType)card.SpecialOfferServerInfo!.SpecialOfferData.ID}", ShortSettleSeconds);
        }

        // 0.0004 hours are 1.44 seconds, so the offer runs out during the wait of 2.1 seconds and
        // the picture shows it ended.
        StoreStates.SetOffers([offers[1]], hoursLeft: 0.0004f);
        await Open(StoreOpenType.None);
        await Show<GUIStoreOffers>("ended", 2.1f);
    }

    private async Task ShowDeals()
    {
        var service = ServiceLocator.Get<DailyDealService>();
        var notifications = ServiceLocator.Get<TalvoLocalNotificationService>();
        var couldNotify = notifications.CanSendLocalNotifications;
        StoreStates.SetOffers([], hoursLeft: 0);
        await Open(StoreOpenType.DailyDeal);
        await Show<GUIStoreOffers>("no-offers", 0.7f);

        foreach (var canNotify in (bool[])[true, false])
        {
            notifications.CanSendLocalNotifications = canNotify;
            // Repeated for both settings, because its event is what makes the open page show the
            // new one.
            SetPurchases(1);
            await Show<GUIStoreOffers>(canNotify ? "sold" : "sold-notifications-off", ShortSettleSeconds);
        }
        notifications.CanSendLocalNotifications = couldNotify;
        SetPurchases(0);

        void SetPurchases(int count)
        {
            // Marks the deals in slots 1 and 5 as bought, or as unsold with 0. Both slots must
            // hold a deal.
            service.GetDailyDealBySlot(1)!.PurchaseCount = service.GetDailyDealBySlot(5)!.PurchaseCount = count;
            EventLocator.Find<DailyDealEvents>().DataArrived.Raise();
        }
    }

    private async Task ShowCurrencies()
    {
        await Tap("OnCurrencies");
        await Show<GUIStoreCurrencies>("diamonds", ShortSettleSeconds);
        StoreStates.SetSale(BundleType.HardCurrencyPack2, percent: 25);
        await Show<GUIStoreCurrencies>("sale", ShortSettleSeconds);
        StoreStates.SetSale(BundleType.HardCurrencyPack2, percent: null);

        // The test store has no product for this currency id.
        var price = ServiceLocator.Get<BalanceService>().Bundles.Get((uint)BundleType.HardCurrencyPack3).Price1Types;
        var product = price[0];
        // Setting the low 16 bits gives an unknown id and keeps the upper bits: 0x00020003 would
        // become 0x0002FFFF. The entry is overwritten in place, so the saved id has to be written
        // back.
        SetProduct(product | 0xFFFF);
        await Show<GUIStoreCurrencies>("no-price", ShortSettleSeconds);
        SetProduct(product);

        await Tap("OnStoreSoftCurrency");
        await Show<GUIStoreCurrencies>("coins", ShortSettleSeconds);

        void SetProduct(uint currency)
        {
            price[0] = currency;
            EventLocator.Find<SaleEvents>().DataArrived.Raise();
        }
    }

    private async Task ShowBriefcases()
    {
        var owned = Keys.ToDictionary(key => key, key => GameState.Me.Inventory.GetItemAmount((uint)key));
        await Tap("ButtonBriefCases");
        foreach (var count in (int[])[0, 1, 4])
        {
            // A count of 0 gives no keys, 1 gives amounts of 1, 0, 0, 0, and 4 gives 1, 2, 3, 4,
            // so that each kind shows a different number.
            await StoreStates.SetAmounts(Keys.Index().ToDictionary(key => key.Item, key => key.Index < count ? key.Index + 1 : 0));
            await Show<GUIStoreBriefcases>($"{count}-keys", ShortSettleSeconds);
        }
        await Tap("OnScrollRight");
        await Show<GUIStoreBriefcases>("4-keys-scrolled", 0.7f);
        // Puts back the amounts read before the first change.
        await StoreStates.SetAmounts(owned);
    }
}
