using System.Collections.Concurrent;
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

/// <summary>What one kind of ability does to the value that it changes.</summary>
public class AbilityData : BalanceData
{
    private static readonly ConcurrentDictionary<AbilityKind, bool> Multipliers = [];

    public AbilityData(JObject row)
        : base(row)
    {
        IsMultiplier = row["multiplier"].AsInt(0) == 1;
        Multipliers[AbilityKind] = IsMultiplier;
    }

    /// <summary>Every kind that was ever read. The client and the server in its process read on threads of their own.</summary>
    public static IReadOnlyDictionary<AbilityKind, bool> IsAbilityMultiplier => Multipliers;

    public AbilityKind AbilityKind => (AbilityKind)ID;

    /// <summary>Values of this kind multiply; others add up.</summary>
    public bool IsMultiplier { get; }
}
