/*
 * Parses an ability change together with a one-time and a cyclic condition, each stored as a
 * reference and a value.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Row of a table that the game does not load.</summary>
public class UpgradeDetailBalanceData(JObject row) : SortedBalanceData(row)
{
    public uint Ability { get; } = row["refability"];
    public uint AbilityReference { get; } = row["refabilityref"];
    /// <summary>
    /// Read as an integer, whereas BuyableBalanceData reads the same key as a float.
    /// </summary>
    public int AbilityValue { get; } = row["abilityvalue"];
    public uint Environment { get; } = row["refenv"];
    public uint ConditionObjective { get; } = row["refcondition"];
    public int ConditionObjectiveValue { get; } = row["conditionvalue"];
    public uint CyclicConditionObjective { get; } = row["refcycliccondition"];
    public int CyclicConditionValue { get; } = row["cyclicconditionvalue"];
}
