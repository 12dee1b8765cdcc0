using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo;

/// <summary>A daily deal slot as the balance configures it. Shared by the client and the server.</summary>
/// <param name="ResetPeriod">The length of a deal's time window, in hours.</param>
public sealed record DailyDealSlot(int Number, int ResetPeriod, bool IsFree)
{
    private const int FreeSlots = 3;

    public static List<DailyDealSlot> ReadAll(BalanceService balance)
    {
        var periods = Read(General.DailyDealResetPeriod);
        return [.. Read(General.DailyDealGroups).Select((number, index) => new DailyDealSlot(number, periods[index], index < FreeSlots))];

        int[] Read(General setting) =>
            Array.ConvertAll(balance.General[setting].StringValue.Split(',', StringSplitOptions.RemoveEmptyEntries), int.Parse);
    }
}
