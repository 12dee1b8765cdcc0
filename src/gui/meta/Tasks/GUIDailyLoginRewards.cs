/*
 * Declares the view of the login calendar, with a countdown label and a row per day;
 * DailyLoginRewardsController fills both and scrolls to the last rewarded day.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIDailyLoginRewards : GUITab
{
    public DataModel<DailyLoginRewardTimerInfo> TimerInfo = new();
    public DataModel<DailyLoginRewardsData> RewardsDataList = new();
    public GUIContainer Container = null!;
    public GUIScrollListNew ScrollList = null!;
}

public class DailyLoginRewardTimerInfo : DataRow
{
    public DataField TimeLabel = null!;
}

/// <summary>One day of the calendar.</summary>
public class DailyLoginRewardsData : DataRow
{
    public DataField Slot = null!;
    public DataField Day = null!;
    /// <summary>
    /// Visible for the day right after the last rewarded one.
    /// </summary>
    public DataField NextRewardFrame = null!;
    public DataField Claimed = null!;
}
