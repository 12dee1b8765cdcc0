/*
 * Shows the daily deals that are not free. Its overrides steer the base class: ShowsFreeDeals is
 * false, Cards supplies the card list and EndDate the timer header's field. OnStart sets the
 * header before the base start runs.
 */
using Korvat.GUIEngine;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The daily deals that cost coins or diamonds.</summary>
public class PayedDailyDealsContainer : DailyDealsContainer
{
    public DataModel<StoreHeaderFields> HeaderFields = new();
    public DataModel<StoreDailyDealsTitleFields> TimerHeaderFields = new();
    public DataModel<StoreContentItemDisplay> DealFields = new();

    protected override bool ShowsFreeDeals => false;

    protected override DataModel<StoreContentItemDisplay> Cards => DealFields;

    protected override DataField EndDate => TimerHeaderFields.DataRow.EndDate;

    protected override void OnStart()
    {
        SetHeader(HeaderFields, LocalizationKeys.STORE_DAILYDEALS);
        base.OnStart();
    }
}
