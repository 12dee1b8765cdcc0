/*
 * Shows the popups around a purchase: confirming, buying more currency, missing several supplies,
 * starter packs and running out of energy. Run builds a controller for every state and hands it to
 * the local Show overload, which opens the popup, optionally edits its view, shows the state and
 * closes it again. The amounts and balance rows chosen in Run decide what a popup contains, and
 * one daily deal serves as the wanted purchase throughout.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The popups around a purchase, over the hub.</summary>
internal sealed class PurchasePopupTour : ScreenTour
{
    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    protected override async Task Run()
    {
        var deal = Balance.DailyDeal.Rows.Values.Last();
        await Show<GUIConfirmBuyPopup>(new ConfirmBuyPopupController(new(GameState.Me, deal)), "deal");
        var pack = Balance.Bundles.Get((uint)BundleType.StarterYarla1);
        // The pack fills four rows. The state after this one opens it again and appends one reward
        // with needClear off, giving 4 + 1 = 5.
        await Show<GUIConfirmBuyPopup>(new ConfirmBuyPopupController(new(GameState.Me, pack)), "four-items");
        // No bundle on sale has five items, and the balance always has packs, so these two states edit the filled view.
        await Show<GUIConfirmBuyPopup>(
            new ConfirmBuyPopupController(new(GameState.Me, pack)),
            "five-items",
            view =>
                Gui.SetRewardList(
                    [(uint)CurrencyType.LootboxKeySpecialCurrency],
                    [2],
                    view.ItemList,
                    excludeSC: false,
                    needTokens: true,
                    needClear: false
                )
        );
        await Show<GUIBuyMore>(BuyMore(CurrencyType.HardCurrency, 100), "no-card", view => view.CurrencyFields.Clear());

        // The missing amount decides how many cards are offered: 60,000 soft currency leaves one,
        // 20,000 leaves two, and 100 hard currency leaves three.
        await Show<GUIBuyMore>(BuyMore(CurrencyType.SoftCurrency, 60_000), "one-card");
        await Show<GUIBuyMore>(BuyMore(CurrencyType.SoftCurrency, 20_000), "two-cards");
        await Show<GUIBuyMore>(BuyMore(CurrencyType.HardCurrency, 100), "three-cards");

        Dictionary<uint, int> supplies = new()
        {
            [(uint)CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1] = 12,
            [(uint)CurrencyType.Material23Currency] = 8,
            [(uint)CurrencyType.SoftCurrency] = 1_250_000,
        };
        await Show<GUINotEnoughMoney>(new NotEnoughMoneyController(new(supplies, deal, 0)), "several");

        // Despite its name, IsSkinUnlocked holds a character skin ID, with 0 for none, so it
        // serves both as the filter and as the popup's argument.
        var starterPacks = Balance.SpecialOffer.SortedData.Where(offer => offer.IsSkinUnlocked != 0).ToList();
        StoreStates.SetOffers(starterPacks, hoursLeft: 72);
        foreach (var agent in starterPacks.Select(offer => offer.IsSkinUnlocked))
            await Show<GUIBuyStarterPackPopup>(new BuyStarterPackPopupController(new(agent)), $"{(CharacterSkinType)agent}");
        // Asks for the offers again, so the ones set above for the shots do not stay in the store.
        await ServiceLocator.Get<AccountService>().UpdatSpecialOffers();

        // One episode for each energy bundle is enough: references 3, 3 and 5 would give two
        // popups.
        foreach (var episode in Balance.Episodes.Rows.Values.DistinctBy(episode => episode.EnergyBundleReference))
        {
            var mode = ServiceLocator.Get<GameModeService>().CreateCampaign(episode.ID);
            await Show<GUIOutOfEnergy>(new OutOfEnergyController(new(mode)), $"{(BundleType)episode.EnergyBundleReference}");
        }

        BuyMoreController BuyMore(CurrencyType currency, int missing) => new(new(new() { [(uint)currency] = missing }, deal, 0));
    }

    /// <summary>
    /// The edit runs after ShowAsync, because the view does not exist before, and ahead of the
    /// shot. Waiting for the view to close keeps the next Find from returning this one.
    /// </summary>
    private async Task Show<TView>(IGUIController popup, string state, Action<TView>? edit = null)
        where TView : GUIBase
    {
        await popup.ShowAsync(alignZpos: true);
        edit?.Invoke(Find<TView>()!);
        await Show<TView>(state, ShortSettleSeconds);
        await popup.CloseAsync();
        await Closed<TView>();
    }
}
