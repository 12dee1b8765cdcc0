using Korvat.Json;

namespace Talvo.Objectives;

/// <summary>A counted statistic or its target. Equality compares the key and the conditions, not the values.</summary>
public class Objective : IEquatable<Objective>
{
    public Objective() { }

    public Objective(ObjectiveKeys key) => SetKey(key);

    public ObjectiveKeys Key { get; set; }
    public uint ID { get; set; }

    /// <summary>The agent, gadget, vehicle or pigeon that must be active.</summary>
    public uint PowerupReference { get; set; }
    public uint BossReference { get; set; }
    public uint EnvironmentReference { get; set; }
    public float Value { get; set; }

    /// <summary>The bonus from abilities and boosters.</summary>
    public float ExtraValue { get; set; }

    /// <summary>Whether the current star's target was already reached.</summary>
    public bool IsCompleted { get; set; }
    public string Description { get; set; } = "";

    /// <summary>The strings of the language that <see cref="Description"/> is in.</summary>
    internal JObject? DescriptionTexts { get; set; }

    /// <summary>The row in the level's objective grid.</summary>
    public int Index1 { get; private set; }

    /// <summary>The column in the level's objective grid; one per star.</summary>
    public int Index2 { get; private set; }

    public static Objective CreateObjective(
        int i,
        int j,
        uint id,
        uint powerupReference,
        uint environmentReference,
        uint bossReference,
        float value
    )
    {
        var objective = new Objective((ObjectiveKeys)id)
        {
            PowerupReference = powerupReference,
            EnvironmentReference = environmentReference,
            BossReference = bossReference,
            Value = value,
        };
        objective.SetIndex(i, j);
        return objective;
    }

    public void SetKey(ObjectiveKeys key)
    {
        Key = key;
        ID = (uint)key;
    }

    public void SetIndex(int index1, int index2)
    {
        Index1 = index1;
        Index2 = index2;
    }

    public float GetFullValue() => Value + ExtraValue;

    public bool Equals(Objective? other) =>
        other is not null
        && Key == other.Key
        && PowerupReference == other.PowerupReference
        && BossReference == other.BossReference
        && EnvironmentReference == other.EnvironmentReference;

    public override bool Equals(object? other) => Equals(other as Objective);

    public override int GetHashCode() => unchecked((int)(EnvironmentReference + PowerupReference + BossReference + (uint)Key));

    public static bool operator ==(Objective? left, Objective? right) => left is null ? right is null : left.Equals(right);

    public static bool operator !=(Objective? left, Objective? right) => !(left == right);
}
