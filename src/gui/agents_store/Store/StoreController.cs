/*
 * Runs the store screen: it opens one of three pages in a shared tab container, keeps two badges
 * current and announces opening and closing through StoreEvents. InitializeEx wires the events and
 * tab buttons, then makes the button that matches the model's open type the default one. Clicks
 * reach OnOffers, OnCurrencies or OnBriefcases, which go through OpenPage; OpenSoftCurrency and
 * OpenHardCurrency enter the same way, or only scroll when the currencies page is already showing.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Events;

namespace Talvo.GUI;

/// <param name="SpecialOfferCharacterReference">The agent whose starter pack the offers page scrolls to, or 0.</param>
public sealed record StoreModel(StoreOpenType OpenType, uint SpecialOfferCharacterReference) : IGUIModel;

/// <summary>The store tab, with pages for offers, currencies and briefcases.</summary>
public class StoreController(StoreModel model) : GUIBaseTabScreenController<StoreModel, GUIStore>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly StoreEvents _storeEvents = EventLocator.Find<StoreEvents>();
    private readonly DailyDealEvents _dailyDealEvents = EventLocator.Find<DailyDealEvents>();

    private StoreTabMethods Tabs => _gui.TabMethods.DataRow;

    /// <summary>Only the first page scrolls to the section that the store was opened for.</summary>
    private StoreModel PageModel => GuiTabChanger.ActualTab == null ? _model : new(StoreOpenType.None, 0);

    public Task OnOffers(object? sender) => OpenPage<StoreOffersController>(PageModel);

    public Task OnCurrencies(object? sender) => OpenPage<StoreCurrenciesController>(PageModel);

    public Task OnBriefcases(object? sender) => OpenPage<StoreBriefcasesController>(PageModel);

    /// <summary>Shows the coin packs.</summary>
    public async Task OpenSoftCurrency()
    {
        // An open currencies page is scrolled in place. Otherwise the page is opened with an
        // explicit open type, because PageModel would pass None once some page is showing.
        if (GuiTabChanger.ActualTab is StoreCurrenciesController currencies)
            currencies.ScrollToSoftCurrency();
        else
            await OpenPage<StoreCurrenciesController>(new(StoreOpenType.SoftCurrency, 0));
    }

    /// <summary>Shows the diamond packs.</summary>
    public async Task OpenHardCurrency()
    {
        if (GuiTabChanger.ActualTab is StoreCurrenciesController currencies)
            currencies.ScrollToHardCurrency();
        else
            await OpenPage<StoreCurrenciesController>(new(StoreOpenType.HardCurrency, 0));
    }

    public override Task Destroy()
    {
        // Listeners are told before the base class starts to tear the screen down.
        _storeEvents.StoreClosed.Raise();
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        // The events announce later changes, so each badge is also filled once by hand.
        Listen(_userEvents.InventoryUpdated, RefreshBriefcaseBadge);
        RefreshBriefcaseBadge();
        Listen(_dailyDealEvents.DataArrived, RefreshOffersBadge);
        RefreshOffersBadge();
        Tabs.OnOffers.SetOnClickTask(OnOffers);
        Tabs.OnCurrencies.SetOnClickTask(OnCurrencies);
        Tabs.OnBriefcases.SetOnClickTask(OnBriefcases);
        ChangeDefaultButton();
        _storeEvents.StoreOpened.Raise();
    }

    private Task<bool> OpenPage<T>(StoreModel model)
        where T : IGUIController => GuiTabChanger.ChangeTab<T>(_gui.tabContainer, model, _gui);

    private void RefreshOffersBadge() =>
        _gui.TabFields.DataRow.OffersBadge.Set(new BadgeModel(ServiceLocator.Get<DailyDealService>().FreeDealCount));

    private void RefreshBriefcaseBadge() =>
        _gui.TabFields.DataRow.BriefcaseBadge.Set(new BadgeModel(_userService.Me.Inventory.FreeItemCount));

    private void ChangeDefaultButton()
    {
        // None gives no tab, which leaves the view's own default button in place; the same happens
        // if the tab has no scene object or no GUIButton. DailyDeal, for example, selects the
        // offers button.
        var tab = _model.OpenType switch
        {
            StoreOpenType.SpecialOffer or StoreOpenType.DailyDeal or StoreOpenType.Bundle or StoreOpenType.FreeItems => Tabs.OnOffers,
            StoreOpenType.HardCurrency or StoreOpenType.SoftCurrency => Tabs.OnCurrencies,
            StoreOpenType.MysteryBox or StoreOpenType.FreeMysteryBox => Tabs.OnBriefcases,
            _ => null,
        };
        if (tab?.SceneObject?.Get<GUIButton>() is { } button)
            _gui.DefaultButton = button;
    }
}
