/*
 * Fills the section once, at its start, with the boxes that the data provider's filter lets
 * through.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The briefcases on sale.</summary>
public class BriefCasesContainer : StoreContainer
{
    public DataModel<StoreHeaderFields> HeaderFields = new();
    public DataModel<StoreContentItemDisplay> MysteryboxFields = new();

    protected override void OnStart()
    {
        SetHeader(HeaderFields, LocalizationKeys.STORE_BRIEFCASES);
        var boxes = ServiceLocator.Get<DataProviderService>().GetMysteryBoxDataProvider().Filter();
        // FreeItemsContainer builds its cards the same way, but passes true for boxes opened with
        // keys.
        SetCards(MysteryboxFields, boxes.Select(box => StoreItemDisplayModel.ForBox(box, isFree: false)));
    }
}
