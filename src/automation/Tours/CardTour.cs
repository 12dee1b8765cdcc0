/*
 * Shows nine cards in a grid over the empty window, each with a different kind of item, amount or
 * effect, and captures them in a single screenshot. Add places each card by the number of cards
 * before it, so the order of the calls in Run is the layout. Run closes the cards before it goes
 * back to the hub.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>Item cards of each rarity and with each effect, in a grid over the empty window.</summary>
internal sealed class CardTour : ScreenTour
{
    private readonly List<IGUIController> _cards = [];

    protected override async Task Run()
    {
        await GameActions.LeaveHub();
        await Add(new ItemDisplayController(new(Row(CurrencyType.SoftCurrency), 1_500_000)));
        await Add(new ItemDisplayController(new(Row(CurrencyType.HardCurrency), 25, badgeCounter: 12)));
        await Add(new ItemDisplayController(new(Row(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1), 30) { NeedUserAmount = true }));
        await Add(new ItemDisplayController(new(Row(CurrencyType.Material24Currency), 4) { NeedClaimableVFX = true }));
        await Add(new ItemDisplayController(new(Row(CurrencyType.PlayerIcon1Currency), 0) { NeedClaimableBigVFX = true }));
        await Add(new ItemDisplayController(new(Row(CurrencyType.CollectionMaterialCurrencyPicture11), 1)));
        await Add(new ItemDisplayController(new(Row(CurrencyType.XPCurrency), 250) { NeedClaimVFX = true }));
        await Add(new ItemDisplayController(new(Row(MysteryBoxType.LegendaryBox), 1) { NeedClaimBigVFX = true }));
        await Add(new ItemPackDisplayController(new(Row(BundleType.SoftCurrencyPack6), 1_250_000)));
        // The settle time is short and the same on each run, so the effects are caught at a
        // similar moment.
        await Show<GUIItemDisplay>("kinds-and-effects", settleSeconds: 0.25f);

        foreach (var card in _cards)
            await card.CloseAsync();
        await Gui.MainNavigator.OnAgency(this);
    }

    /// <summary>
    /// Takes any enum because the ids come from several: currencies, briefcases and bundles share
    /// this one lookup by number.
    /// </summary>
    private static Balance.Data.BalanceData? Row(Enum id) => ServiceLocator.Get<BalanceService>().GetBalanceData(Convert.ToUInt32(id));

    private async Task Add<TView>(ItemCardController<TView> card)
        where TView : GUIDisplay
    {
        await card.ShowAsync(alignZpos: true);
        // Uses the count before this card is added, so adding it must stay last. The fifth card
        // has count 4: x = 1 * 340 - 340 = 0 and y = 500 - 1 * 500 = 0, the centre of the grid.
        card.SetLocalPosition(new(_cards.Count % 3 * 340 - 340, 500 - _cards.Count / 3 * 500, 0));
        card.Refresh(card.Model);
        _cards.Add(card);
    }
}
