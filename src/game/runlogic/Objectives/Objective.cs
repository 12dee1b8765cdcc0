namespace Talvo.Objectives;

/// <summary>
/// Something that is counted, or the target of such a count. Two are equal when they count the same under the same conditions,
/// whatever their values.
/// </summary>
public class Objective : IEquatable<Objective>
{
    public Objective() { }

    public Objective(ObjectiveKeys key) => SetKey(key);

    public ObjectiveKeys Key { get; set; }
    public uint ID { get; set; }

    /// <summary>The agent, gadget, vehicle or pigeon that must be in play.</summary>
    public uint PowerupReference { get; set; }
    public uint BossReference { get; set; }
    public uint EnvironmentReference { get; set; }
    public float Value { get; set; }

    /// <summary>What abilities and boosters add.</summary>
    public float ExtraValue { get; set; }

    /// <summary>Whether its present star was reached before.</summary>
    public bool IsCompleted { get; set; }
    public string Description { get; set; } = "";

    /// <summary>The row in the grid of a level.</summary>
    public int Index1 { get; private set; }

    /// <summary>The column in the grid of a level, a star each.</summary>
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
