/*
 * Declares the data of the popup for missing currencies; NotEnoughMoneyController fills its list
 * and binds both click events.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUINotEnoughMoney : GUIScreen
{
    public DataModel<NotEnoughMoneyFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();
}

public class NotEnoughMoneyFields : DataRow
{
    public EventField OnOk = null!;
    public EventField OnStore = null!;
}
