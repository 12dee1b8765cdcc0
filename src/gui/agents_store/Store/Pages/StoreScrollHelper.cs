using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Finds the sections of a store page, and scrolls to them.</summary>
public class StoreScrollHelper(GUIScrollListNew scrollList)
{
    /// <summary>Returns the entry type of the section, on the page that the open type selects; -1 if there is none.</summary>
    public static int ConvertToInt(StoreOpenType openType) =>
        openType switch
        {
            StoreOpenType.SpecialOffer => (int)StoreOffersContentType.SpecialOffers,
            StoreOpenType.DailyDeal => (int)StoreOffersContentType.DailyDeals,
            StoreOpenType.FreeItems => (int)StoreOffersContentType.FreeDeals,
            StoreOpenType.Bundle => (int)StoreOffersContentType.DebugBundles,
            StoreOpenType.SoftCurrency => (int)StoreCurrenciesContentType.SoftCurrencies,
            StoreOpenType.HardCurrency => (int)StoreCurrenciesContentType.HardCurrencies,
            StoreOpenType.MysteryBox => (int)StoreBriefcasesContentType.BriefCases,
            StoreOpenType.FreeMysteryBox => (int)StoreBriefcasesContentType.FreeItems,
            _ => -1,
        };

    /// <summary>Returns -1 if the page has no such section.</summary>
    public int FindEntryIndex(int entryType) => (scrollList.GUIContainer as GUIContainer)?.FindEntryIndex(entryType) ?? -1;

    public IStoreContainer? FindEntry(int entryType) => FindEntryIndex(entryType) is >= 0 and var index ? GetEntryByIndex(index) : null;

    public IStoreContainer? GetEntryByIndex(int index) => scrollList.GUIContainer.Entries[index].Get<IStoreContainer>();

    public void ScrollToOpenType(StoreOpenType openType)
    {
        if (FindEntryIndex(ConvertToInt(openType)) is >= 0 and var index)
            scrollList.ScrollToRecordY(index);
    }
}
