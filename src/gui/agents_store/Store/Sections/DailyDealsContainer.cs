/*
 * Selects the deals of one kind, free or not, shows them as cards and counts down to the end of
 * the last one. OnStart subscribes to new data, fills the cards and schedules the tick;
 * OnDestroyed undoes the subscription and the schedule. Subclasses supply the kind, the card model
 * and the countdown's text field.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>Base class of the two sections of daily deals. Their countdown is that of their last deal.</summary>
public abstract class DailyDealsContainer : StoreContainer, IIntervalUpdatable
{
    private const float TickSeconds = 0.5f;

    private readonly Countdown _countdown = new(LocalizationKeys.STORE_OFFERENDED);
    private List<DailyDealServerInfo> _deals = [];
    private TimeService _timeService = null!;
    /// <summary>
    /// Null until OnStart, so OnDestroyed also works on a section that never started.
    /// </summary>
    private FrameScheduler? _frameScheduler;
    private DailyDealEvents? _dailyDealEvents;

    protected abstract bool ShowsFreeDeals { get; }

    protected abstract DataModel<StoreContentItemDisplay> Cards { get; }

    protected abstract DataField EndDate { get; }

    public void IntervalTick(float dt)
    {
        // Does nothing if the list is empty or its last deal has expired. The time left is
        // measured against the server's time.
        if (_deals is [.., { Expired: false } last])
            _countdown.Show(EndDate, last.EndDate - _timeService.GetServerTime());
    }

    protected override void OnStart()
    {
        _timeService = ServiceLocator.Get<TimeService>();
        _dailyDealEvents = EventLocator.Find<DailyDealEvents>();
        _dailyDealEvents.DataArrived.AddListener(SetDeals);
        SetDeals();
        _frameScheduler = ServiceLocator.Get<FrameScheduler>();
        _frameScheduler.ScheduleInterval(TickSeconds, this, isRealTimeUpdateable: true);
        EndDate.Set("");
    }

    protected override void OnDestroyed()
    {
        _frameScheduler?.UnscheduleInterval(this);
        _dailyDealEvents?.DataArrived.RemoveListener(SetDeals);
    }

    private void SetDeals()
    {
        var service = ServiceLocator.Get<DailyDealService>();
        // Keeps the order of the setting, which decides whose end date counts. "4,,7" gives slots
        // 4 and 7; a slot without a deal is dropped by OfType, and a slot that is not a number
        // makes int.Parse throw.
        _deals =
        [
            .. Balance
                .General[General.DailyDealGroups]
                .StringValue.Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(slot => service.GetDailyDealBySlot(int.Parse(slot)))
                .OfType<DailyDealServerInfo>()
                .Where(deal => deal.IsFree == ShowsFreeDeals && Balance.IsAvailable(deal.DailyDealData.RewardID)),
        ];
        SetCards(Cards, _deals.Select(deal => new StoreItemDisplayModel(deal, ShowsFreeDeals, disableConfirm: false)));
    }
}

public class StoreDailyDealsTitleFields : DataRow
{
    public DataField EndDate = null!;
}
