using System.Collections.Concurrent;
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

/// <summary>Defines how the values of one ability kind combine.</summary>
public class AbilityData : BalanceData
{
    private static readonly ConcurrentDictionary<AbilityKind, bool> Multipliers = [];

    public AbilityData(JObject row)
        : base(row)
    {
        IsMultiplier = row["multiplier"].AsInt(0) == 1;
        Multipliers[AbilityKind] = IsMultiplier;
    }

    /// <summary>
    /// Holds every kind parsed so far. Concurrent, because the client and the in-process server parse on different threads.
    /// </summary>
    public static IReadOnlyDictionary<AbilityKind, bool> IsAbilityMultiplier => Multipliers;

    public AbilityKind AbilityKind => (AbilityKind)ID;

    /// <summary>True if values of this kind multiply; otherwise they add up.</summary>
    public bool IsMultiplier { get; }
}
