/*
 * Declares the view of the code entry popup: RedeemPopupController binds the events of one row and
 * reads the code from the other.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIRedeemPopup : GUIScreen
{
    public DataModel<RedeemPopupMethods> RedeemMethods = new();
    public DataModel<RedeemPopupData> RedeemData = new();
}

public class RedeemPopupMethods : DataRow
{
    public EventField OnClose = null!;
    public EventField OnRedeem = null!;
}

public class RedeemPopupData : DataRow
{
    public DataField Code = null!;
}
