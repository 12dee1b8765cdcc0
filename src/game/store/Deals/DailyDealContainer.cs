using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo;

/// <summary>The key of one slot's deals on one day.</summary>
public readonly record struct DailyDealWrapper(int Slot, DateTime DateTime);

/// <summary>Holds the deals that the server has sent, and selects each slot's current one by server time.</summary>
public sealed class DailyDealContainer
{
    private static readonly ILog Logger = LogSystem.GetLogger<DailyDealContainer>();

    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();

    /// <summary>The inner key is the update count.</summary>
    private readonly Dictionary<DailyDealWrapper, Dictionary<int, DailyDealServerInfo>> _dailyDeals = [];
    private readonly List<DailyDealSlot> _slots;

    public DailyDealContainer() => _slots = DailyDealSlot.ReadAll(_balanceService);

    public List<DailyDealWrapper> Wrappers => [.. _dailyDeals.Keys];

    /// <summary>True once the next day's deals are known.</summary>
    public bool HasEnoughDeals => Wrappers.Exists(key => key.DateTime.Date > _timeService.GetServerTime().Date);

    /// <summary>The current deals, by slot.</summary>
    public Dictionary<int, DailyDealServerInfo> ActualDeals
    {
        get
        {
            Dictionary<int, DailyDealServerInfo> deals = [];
            var now = _timeService.GetServerTime();
            foreach (var slot in _slots)
                if (FindToday(slot.Number, slot.GetUpdateCount(now)) is { } deal)
                    deals[slot.Number] = deal;
            return deals;
        }
    }

    /// <summary>Returns -1 for an unknown slot.</summary>
    public int GetIndexBySlot(int slot) => _slots.FindLastIndex(each => each.Number == slot);

    public DateTime CalcEndTime(int slotIndex, int updateCount, DateTime updateDate) =>
        updateDate.Date.AddHours(_slots[slotIndex].Windows.FirstOrDefault(window => window.UpdateCount == updateCount).EndHour);

    /// <summary>
    /// Replaces all deals, which resets their purchase counts. Returns false, changing nothing, if the JSON has no deals.
    /// </summary>
    public bool ParseDeals(JObject json)
    {
        if (json[DEALS] is not JArray { Count: > 0 } deals)
            return false;
        _dailyDeals.Clear();
        foreach (var deal in deals)
            Add(deal[SLOT], deal[DEAL_REFERENCE], deal[UPDATE_DATE].AsDate() ?? default, deal[UPDATE_COUNT]);
        return true;
    }

    /// <summary>Applies today's purchase counts. Returns false if the JSON has none.</summary>
    public bool ParsePurchases(JObject json)
    {
        if (json[PURCHASED_DEALS] is not JArray purchases)
            return false;
        foreach (var purchase in purchases)
            FindToday(purchase[SLOT], purchase[UPDATE_COUNT])?.PurchaseCount = purchase[PURCHASE_COUNT];
        return true;
    }

    private DailyDealServerInfo? FindToday(int slot, int updateCount) =>
        _dailyDeals.GetValueOrDefault(new(slot, _timeService.GetServerTime().Date))?.GetValueOrDefault(updateCount);

    private void Add(int slot, uint id, DateTime updateDate, int updateCount)
    {
        var slotIndex = GetIndexBySlot(slot);
        if (slotIndex < 0)
        {
            Logger.Warn("Daily deal slot doesn't exist: {0}. Possibly balance error.", slot);
            return;
        }
        if (_balanceService.DailyDeal[id] is not { } row)
        {
            Logger.Warn("Daily deal doesn't exist: {0}. Possibly it's removed from the balance.", id);
            return;
        }
        DailyDealWrapper key = new(slot, updateDate);
        _dailyDeals.TryAdd(key, []);
        _dailyDeals[key][updateCount] = new()
        {
            Slot = slot,
            DailyDealData = row,
            IsFree = _slots[slotIndex].IsFree,
            UpdateDate = updateDate,
            UpdateCount = updateCount,
            EndDate = CalcEndTime(slotIndex, updateCount, updateDate),
        };
    }
}
