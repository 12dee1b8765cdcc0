/*
 * Binds the tab bar of the store to its buttons and badges. The constructor pairs the controller
 * type of each page with the tab button to highlight for it.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIStore : GUITabScreen
{
    public TabDataModel<StoreTabMethods> TabMethods = new();
    public TabDataModel<StoreTabFields> TabFields = new();

    public GUIStore()
    {
        // A new page needs an entry here as well as its field in StoreTabMethods, or no button is
        // known for its controller.
        var tabs = TabMethods.DataRow;
        ScreenHighlightedButtons[typeof(StoreOffersController)] = tabs.OnOffers;
        ScreenHighlightedButtons[typeof(StoreCurrenciesController)] = tabs.OnCurrencies;
        ScreenHighlightedButtons[typeof(StoreBriefcasesController)] = tabs.OnBriefcases;
    }

    /// <summary>False, because the store's pages report their own visits to analytics.</summary>
    public override bool NeedAnalytics => false;
}

public class StoreTabMethods : DataRow
{
    public EventField OnOffers = null!;
    public EventField OnCurrencies = null!;
    public EventField OnBriefcases = null!;
}

public class StoreTabFields : DataRow
{
    public DataField OffersBadge = null!;
    public DataField BriefcaseBadge = null!;
}
