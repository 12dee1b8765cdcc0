using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIStoreOffers : GUITab
{
    /// <summary>One row per section; its type is a <see cref="StoreOffersContentType"/>.</summary>
    public DataModel<DataRow> ContentFields = new();
    public GUIScrollListNew ScrollList = null!;
}

public enum StoreOffersContentType
{
    None = -1,
    SpecialOffers,
    DailyDeals,
    FreeDeals,
    DebugBundles,
}
