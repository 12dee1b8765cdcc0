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
    private const float ShortSettleSeconds = 0.5f;

    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    protected override async Task Run()
    {
        var deal = Balance.DailyDeal.Rows.Values.Last();
        await Show<GUIConfirmBuyPopup>(new ConfirmBuyPopupController(new(GameState.Me, deal)), "deal");
        var pack = Balance.Bundles.Get((uint)BundleType.StarterYarla1);
        await Show<GUIConfirmBuyPopup>(new ConfirmBuyPopupController(new(GameState.Me, pack)), "four-items");

        foreach (
            var (currency, missing) in new[]
            {
                (CurrencyType.HardCurrency, 100),
                (CurrencyType.SoftCurrency, 20_000),
                (CurrencyType.SoftCurrency, 60_000),
            }
        )
            await Show<GUIBuyMore>(new BuyMoreController(new(new() { [(uint)currency] = missing }, deal, 0)), $"{missing}-{currency}");

        Dictionary<uint, int> supplies = new()
        {
            [(uint)CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1] = 12,
            [(uint)CurrencyType.Material23Currency] = 8,
            [(uint)CurrencyType.SoftCurrency] = 1_250_000,
        };
        await Show<GUINotEnoughMoney>(new NotEnoughMoneyController(new(supplies, deal, 0)), "several");

        var starterPacks = Balance.SpecialOffer.SortedData.Where(offer => offer.IsSkinUnlocked != 0).ToList();
        StoreStates.SetOffers(starterPacks, hoursLeft: 72);
        foreach (var agent in starterPacks.Select(offer => offer.IsSkinUnlocked))
            await Show<GUIBuyStarterPackPopup>(new BuyStarterPackPopupController(new(agent)), $"{(CharacterSkinType)agent}");
        await ServiceLocator.Get<AccountService>().UpdatSpecialOffers();

        foreach (var episode in Balance.Episodes.Rows.Values.DistinctBy(episode => episode.EnergyBundleReference))
        {
            var mode = ServiceLocator.Get<GameModeService>().CreateCampaign(episode.ID);
            await Show<GUIOutOfEnergy>(new OutOfEnergyController(new(mode)), $"{(BundleType)episode.EnergyBundleReference}");
        }
    }

    private async Task Show<TView>(IGUIController popup, string state)
        where TView : GUIBase
    {
        await popup.ShowAsync(alignZpos: true);
        await Show<TView>(state, ShortSettleSeconds);
        await popup.CloseAsync();
        await Closed<TView>();
    }
}
