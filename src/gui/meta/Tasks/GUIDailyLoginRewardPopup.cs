/*
 * Declares the title, item icon and close button that DailyLoginRewardPopupController fills for
 * the day being rewarded.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIDailyLoginRewardPopup : GUIScreen
{
    public DataModel<DailyLoginRewardPopupFields> Fields = new();
}

public class DailyLoginRewardPopupFields : DataRow
{
    public DataField Title = null!;
    public DataField ItemIcon = null!;
    public EventField OnClose = null!;
}
