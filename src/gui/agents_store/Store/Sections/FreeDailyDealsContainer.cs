/*
 * Supplies the free kind of deals, with its own header, cards and timer row, to the base class,
 * which does the selection and the countdown.
 */
using Korvat.GUIEngine;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The daily deals that are free or cost a video.</summary>
public class FreeDailyDealsContainer : DailyDealsContainer
{
    public DataModel<StoreHeaderFields> FreeHeaderFields = new();
    public DataModel<StoreDailyDealsTitleFields> FreeTimerHeaderFields = new();
    public DataModel<StoreContentItemDisplay> FreeDealFields = new();

    protected override bool ShowsFreeDeals => true;

    protected override DataModel<StoreContentItemDisplay> Cards => FreeDealFields;

    protected override DataField EndDate => FreeTimerHeaderFields.DataRow.EndDate;

    protected override void OnStart()
    {
        // The base call must stay, since it loads the deals and starts the timer.
        SetHeader(FreeHeaderFields, LocalizationKeys.STORE_FREEDEALS);
        base.OnStart();
    }
}
