using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Server.Rules;

/// <summary>A deal in one slot during one time window.</summary>
/// <param name="UpdateCount">The window's number within its day, from 1.</param>
internal sealed record DealWindow(int Slot, bool IsFreeSlot, int UpdateCount, DateTime Start, DateTime End, DailyDealData Deal)
{
    public bool Contains(DateTime time) => Start <= time && time < End;
}

/// <summary>Picks each day's deals, the same for all players. A row never appears in two slots on one day.</summary>
internal static class DealSchedule
{
    public static IEnumerable<DealWindow> Of(DateTime day, BalanceService balance)
    {
        var random = SeededRandom.OfDay(day);
        var deals = balance.DailyDeal.SortedData.Where(deal => !deal.Obsolete && balance.IsAvailable(deal.RewardID)).ToLookup(CostsNothing);
        foreach (var group in DailyDealSlot.ReadAll(balance).GroupBy(slot => slot.IsFree))
        {
            var rows = deals[group.Key].ToArray();
            random.Shuffle(rows);
            foreach (var (index, slot) in group.Take(rows.Length).Index())
            {
                var rotation = rows.Where((_, position) => position % group.Count() == index).ToArray();
                foreach (var (number, window) in slot.Windows.Index())
                    yield return new(
                        slot.Number,
                        slot.IsFree,
                        window.UpdateCount,
                        day.Date.AddHours(window.StartHour),
                        day.Date.AddHours(window.EndHour),
                        rotation[number % rotation.Length]
                    );
            }
        }
    }

    private static bool CostsNothing(DailyDealData deal) => deal.IsFree() || deal.HasPriceCurrency(CurrencyKeys.Video, 0);
}
