using Talvo.Balance;
using Talvo.Server.Players;

namespace Talvo.Server.Play;

/// <summary>
/// Energies refill by one at the same moments for everybody, up to a maximum. Stored is what a player had at one of these moments;
/// the game counts on from there by itself.
/// </summary>
internal sealed class EnergyClock(BalanceService balance, DateTime now)
{
    private readonly long _interval = balance.General[General.EnergyRefillRate].IntValue * TimeSpan.TicksPerSecond;

    /// <summary>When energies have refilled last.</summary>
    public DateTime LastRefill => new(now.Ticks - now.Ticks % _interval, DateTimeKind.Utc);

    public IEnumerable<uint> All => balance.Currencies.Rows.Values.Where(row => row.IsEnergy()).Select(row => row.ID);

    /// <summary>Of the episodes that cost this energy.</summary>
    public int MaximumOf(uint energy) =>
        balance.Episodes.Rows.Values.Where(episode => episode.EnergyReference == energy).Max(episode => (int?)episode.MaxEnergyValue) ?? 0;

    /// <summary>Adds the refills that are due. What is beyond the maximum already stays.</summary>
    public void Refill(PlayerState player, uint energy)
    {
        var amount = player.AmountOf(energy);
        var refills = (LastRefill - player.EnergyTimes.GetValueOrDefault(energy)).Ticks / _interval;
        player.Items[energy] = (int)Math.Max(amount, Math.Min(amount + Math.Max(refills, 0), MaximumOf(energy)));
        player.EnergyTimes[energy] = LastRefill;
    }
}
