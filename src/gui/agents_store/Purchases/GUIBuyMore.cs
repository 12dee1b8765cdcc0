using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIBuyMore : GUIScreen
{
    public DataModel<BuyMoreMethods> Methods = new();
    public DataModel<StoreContentItemDisplay> CurrencyFields = new();
    public GUIScrollListNew CurrencyScrollList = null!;

    /// <summary>Coin packs cost diamonds, so a purchase in this popup can open a second one.</summary>
    public override bool AllowsMultiple => true;
}

public class BuyMoreMethods : DataRow
{
    public EventField OnCancel = null!;
}
