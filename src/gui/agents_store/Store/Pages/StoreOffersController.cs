/*
 * Builds the page of offers and deals, and updates the offers when their data arrives. The offers
 * section exists only while the service has offers, so code that reaches it through Offers must
 * accept null. A request for a certain character's offer is handled in two steps: the page scrolls
 * to the section, then the section turns to the card once its cards exist.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>The store's page of special offers and daily deals.</summary>
public class StoreOffersController(StoreModel model) : GUITabController<StoreModel, GUIStoreOffers>(model)
{
    private const int OffersSection = (int)StoreOffersContentType.SpecialOffers;

    private readonly SpecialOfferService _specialOfferService = ServiceLocator.Get<SpecialOfferService>();
    private readonly SaleService _saleService = ServiceLocator.Get<SaleService>();
    private readonly SpecialOfferEvents _specialOfferEvents = EventLocator.Find<SpecialOfferEvents>();
    private StoreScrollHelper _scrollHelper = null!;

    private bool NeedOfferContent => _specialOfferService.Infos.Count > 0;

    private OffersContainer? Offers => _scrollHelper.FindEntry(OffersSection) as OffersContainer;

    /// <summary>Also resolves "TutorialBundle"; see <see cref="OffersContainer.FindTutorialOffer"/>.</summary>
    public override SceneObject? GetSceneObjectByName(string name) =>
        name == nameof(General.TutorialBundle) ? Offers?.FindTutorialOffer() : base.GetSceneObjectByName(name);

    protected override void InitializeEx()
    {
        _scrollHelper = new(_gui.ScrollList);
        ReBuildStore();
        Listen(_specialOfferEvents.DataArrived, OnSpecialOfferDataArrived);
        _scrollHelper.ScrollToOpenType(_model.OpenType);
        // The section creates its cards when it starts and then raises OnInited; a selection made
        // earlier would find no card.
        if (_model.OpenType == StoreOpenType.SpecialOffer)
            Offers?.OnInited.AddListener(this, ScrollSpecialOffer);
        TaskRunner.Run(_saleService.GetSales());
    }

    private void ReBuildStore()
    {
        Log.Debug("ReBuildStore");
        _gui.ContentFields.Clear();
        if (NeedOfferContent)
            _gui.ContentFields.Append(OffersSection);
        _gui.ContentFields.Append((int)StoreOffersContentType.DailyDeals);
        _gui.ContentFields.Append((int)StoreOffersContentType.FreeDeals);
    }

    private void ScrollSpecialOffer()
    {
        // A reference of 0 names no character, so the section stays at its initial card.
        if (_model.SpecialOfferCharacterReference != 0)
            Offers?.SelectStarterPack(_model.SpecialOfferCharacterReference);
    }

    private void OnSpecialOfferDataArrived()
    {
        Log.Debug("OnSpecialOfferDataArrived");
        RefreshOffers();
    }

    private void RefreshOffers()
    {
        // While offers remain, the section drops the outdated cards itself. When none remain, the
        // whole section goes, unless the index is -1 because it is already absent.
        if (NeedOfferContent)
            Offers?.Refresh();
        else if (_scrollHelper.FindEntryIndex(OffersSection) is >= 0 and var index)
            _gui.ContentFields.Remove(index);
    }
}
