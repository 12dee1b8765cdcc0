/*
 * Parses a player level with its experience threshold, rewards and ability bonus.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A player level.</summary>
public class XPSystemData(JObject row) : SortedBalanceData(row, order: row["xplevel"])
{
    /// <summary>
    /// The constructor passes xplevel to the base class as the order, so the level doubles as the
    /// sort key.
    /// </summary>
    public int Level => Order;

    /// <summary>The experience needed to reach the level.</summary>
    public int XP { get; } = row["xp"];
    public uint[] RewardTypes { get; } = row.Ids("refreward1types");
    public int[] RewardValues { get; } = row.Ints("reward1values");
    public uint Ability { get; } = row["refability"];
    public float AbilityValue { get; } = row["abilityvalue"];
}
