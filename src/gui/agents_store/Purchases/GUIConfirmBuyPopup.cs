/*
 * Declares the data of a purchase confirmation: one row with the title, the price and the buy and
 * close events, next to a separate list of reward items.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIConfirmBuyPopup : GUIScreen
{
    public DataModel<ConfirmBuyPopupFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();
    public GUIContainer Container = null!;
}

public class ConfirmBuyPopupFields : DataRow
{
    public DataField Title = null!;
    public DataField PriceIcon = null!;
    public DataField PriceValue = null!;
    public EventField OnBuy = null!;
    public EventField OnClose = null!;
}
