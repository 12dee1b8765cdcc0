using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.MicroTransaction;
using Korvat.Utils;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>
/// Tracks and sells the daily deals. Until tomorrow's deals are known, fetches them every minute while the store is open, and otherwise
/// every hour.
/// </summary>
public class DailyDealService : BuyableService, IFixedIntervalUpdatable
{
    private FrameScheduler _frameScheduler = null!;
    private DailyDealEvents _dailyDealEvents = null!;

    /// <summary>Null until the balance has been downloaded.</summary>
    private DailyDealContainer? _dailyDealContainer;
    private bool _progressInited;

    /// <summary>The hour for which the listeners know the deals, counted from year 1.</summary>
    private long _announcedHour;

    /// <summary>
    /// The slot of each deal that the player has started to buy. While a video plays, another deal may take the slot, and the player may buy
    /// another deal.
    /// </summary>
    private readonly Dictionary<uint, int> _purchaseSlots = [];

    private Dictionary<int, DailyDealServerInfo> ActualDeals => _dailyDealContainer?.ActualDeals ?? [];

    /// <summary>The number of deals that the player can take without paying or watching a video.</summary>
    public int FreeDealCount =>
        ActualDeals.Values.Count(deal =>
            deal.IsBuyable && deal.DailyDealData.IsFree() && _balanceService.IsAvailable(deal.DailyDealData.RewardID)
        );

    public DailyDealServerInfo? GetDailyDealBySlot(int slot) => ActualDeals.GetValueOrDefault(slot);

    public bool HasFreeItems() => ActualDeals.Values.Any(deal => deal is { IsFree: true, IsBought: false, IsOfferwall: false });

    /// <summary>Fetches the deals; the response listener parses them.</summary>
    public Task GetDailyDeals() => PostAsync(GameRequests.Create(ServerEndpointGroups.INVENTORY, ServerEndpoints.GET_DAILY_DEALS, new()));

    public void FixedIntervalTick()
    {
        if (_dailyDealContainer is { HasEnoughDeals: false })
            TaskRunner.Run(GetDailyDeals());
    }

    /// <summary>
    /// Announces the current deals once an hour, because time windows end on the hour, and fetches them if tomorrow's are not known yet.
    /// </summary>
    public void CheckActualDeals()
    {
        var hour = _timeService.GetServerTime().Ticks / TimeSpan.TicksPerHour;
        if (hour == _announcedHour)
            return;
        _announcedHour = hour;
        FixedIntervalTick();
        _dailyDealEvents.DataArrived.Raise();
    }

    /// <inheritdoc/>
    /// <remarks>The server also sells a deal that has ended since <paramref name="purchaseStartTime"/>.</remarks>
    public override async Task<KorvatWebResponse> Buy(
        BuyableBalanceData data,
        int priceIndex,
        DateTime purchaseStartTime,
        int amount,
        PurchaseResult? payment
    )
    {
        var body = CreateBuyBody(data.ID, priceIndex, amount, payment);
        body[ServerFields.PURCHASE_START_TIME] = purchaseStartTime.Ticks;
        body[ServerFields.SLOT] = _purchaseSlots[data.ID];
        var response = await Post(ServerEndpoints.BUY_DAILY_DEAL, body, data.ID);
        if (response.Success)
        {
            FindCurrentDeal(data.ID)?.PurchaseCount += 1;
            _dailyDealEvents.DataArrived.Raise();
        }
        return response;
    }

    public override Task<KorvatWebResponse> Upgrade(BuyableBalanceData data, int priceIndex) =>
        throw new NotSupportedException("Daily deals cannot be upgraded.");

    protected override void Init()
    {
        base.Init();
        _frameScheduler = ServiceLocator.Get<FrameScheduler>();
        _dailyDealEvents = EventLocator.Find<DailyDealEvents>();
        _userEvents.ProgressInited.AddListener(this, UserProgressInited);
        EventLocator.Find<DataLoaderEvents>().BalanceDownloaded.AddListener(this, BalanceDownloaded);
        var storeEvents = EventLocator.Find<StoreEvents>();
        storeEvents.StoreOpened.AddListener(this, Schedule);
        storeEvents.StoreClosed.AddListener(this, UnSchedule);
    }

    protected override async Task<bool> CheckPreconditions(uint buyableReference)
    {
        if (FindCurrentDeal(buyableReference) is { } deal)
        {
            _purchaseSlots[buyableReference] = deal.Slot;
            return true;
        }
        await _guiService.PopupText(LocalizationKeys.SPECIALOFFERNA);
        return false;
    }

    protected override string GetPlacement(uint id) => _balanceService.DailyDeal.Get(id).Placement;

    protected override Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        if (_progressInited && response.GetJson() is { } json)
            ParseDeals(json);
        return Task.CompletedTask;
    }

    private DailyDealServerInfo? FindCurrentDeal(uint id) => ActualDeals.Values.LastOrDefault(deal => deal.DailyDealData.ID == id);

    private void BalanceDownloaded() => _dailyDealContainer = new();

    private void UserProgressInited(long userId, JObject progress)
    {
        ParseDeals(progress);
        _progressInited = true;
    }

    private void ParseDeals(JObject json)
    {
        // Both parsers must run, so the operator does not short-circuit.
        if (_dailyDealContainer is { } container && container.ParseDeals(json) | container.ParsePurchases(json))
            _dailyDealEvents.DataArrived.Raise();
    }

    private void Schedule()
    {
        var now = _timeService.GetServerTime();
        _frameScheduler.ScheduleFixedInterval(now, now, TimeSpan.FromMinutes(1), this);
    }

    private void UnSchedule() => _frameScheduler.UnscheduleFixedInterval(this);
}
