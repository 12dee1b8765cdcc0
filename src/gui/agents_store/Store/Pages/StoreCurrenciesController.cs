/*
 * Builds the page from two fixed sections, diamonds before coins, and scrolls to the one that the
 * model asks for. The public scroll methods reuse the same helper, so they need InitializeEx to
 * have run.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;

namespace Talvo.GUI;

/// <summary>The store's page of diamond and coin packs.</summary>
public class StoreCurrenciesController(StoreModel model) : GUITabController<StoreModel, GUIStoreCurrencies>(model)
{
    private readonly SaleService _saleService = ServiceLocator.Get<SaleService>();
    private StoreScrollHelper _scrollHelper = null!;

    public void ScrollToSoftCurrency() => _scrollHelper.ScrollToOpenType(StoreOpenType.SoftCurrency);

    public void ScrollToHardCurrency() => _scrollHelper.ScrollToOpenType(StoreOpenType.HardCurrency);

    protected override void InitializeEx()
    {
        _scrollHelper = new(_gui.ScrollList);
        ReBuildStore();
        // Must follow ReBuildStore, because the helper searches the existing entries and does not
        // scroll if it finds none.
        _scrollHelper.ScrollToOpenType(_model.OpenType);
        TaskRunner.Run(_saleService.GetSales());
    }

    private void ReBuildStore()
    {
        _gui.ContentFields.Clear();
        _gui.ContentFields.Append((int)StoreCurrenciesContentType.HardCurrencies);
        _gui.ContentFields.Append((int)StoreCurrenciesContentType.SoftCurrencies);
    }
}
