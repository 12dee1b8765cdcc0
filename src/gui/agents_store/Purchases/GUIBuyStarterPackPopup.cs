using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIBuyStarterPackPopup : GUIScreen
{
    public DataModel<BuyStarterPackPopupMethods> Methods = new();
    public DataModel<StoreSpecialOfferFields> OfferFields = new();

    /// <summary>The id of the agent whose pack is shown.</summary>
    public uint OfferId;
}

public class BuyStarterPackPopupMethods : DataRow
{
    public EventField OnCancel = null!;
}
