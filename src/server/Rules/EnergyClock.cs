using Talvo.Balance;
using Talvo.Server.Players;

namespace Talvo.Server.Rules;

/// <summary>
/// Energy refills by one at fixed, global intervals, up to a maximum. The stored amount is the one at a refill time; the client
/// extrapolates from it.
/// </summary>
internal sealed class EnergyClock(BalanceService balance, DateTime now)
{
    private readonly long _interval = balance.General[General.EnergyRefillRate].IntValue * TimeSpan.TicksPerSecond;

    /// <summary>The most recent refill time.</summary>
    public DateTime LastRefill => new(now.Ticks - now.Ticks % _interval, DateTimeKind.Utc);

    public IEnumerable<uint> All => balance.Currencies.Rows.Values.Where(row => row.IsEnergy()).Select(row => row.ID);

    /// <summary>The highest maximum among the episodes that use this energy.</summary>
    public int MaximumOf(uint energy) =>
        balance.Episodes.Rows.Values.Where(episode => episode.EnergyReference == energy).Max(episode => (int?)episode.MaxEnergyValue) ?? 0;

    /// <summary>Adds the refills that are due. An amount already above the maximum is unchanged.</summary>
    public void Refill(PlayerState player, uint energy)
    {
        var amount = player.AmountOf(energy);
        var refills = (LastRefill - player.EnergyTimes.GetValueOrDefault(energy)).Ticks / _interval;
        player.Items[energy] = (int)Math.Max(amount, Math.Min(amount + Math.Max(refills, 0), MaximumOf(energy)));
        player.EnergyTimes[energy] = LastRefill;
    }
}
