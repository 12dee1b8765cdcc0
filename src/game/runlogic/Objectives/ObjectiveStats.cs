using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Talvo.Objectives;

/// <summary>The statistics of a run. Keys and values are stored by reference.</summary>
public class ObjectiveStats : IEnumerable<KeyValuePair<Objective, ObjectiveValues>>
{
    private readonly Dictionary<Objective, ObjectiveValues> _values = [];

    /// <summary>Null for an objective that is not tracked.</summary>
    [DisallowNull]
    public ObjectiveValues? this[Objective? objective]
    {
        get => objective is null ? null : _values.GetValueOrDefault(objective);
        set => SetStats(objective, value);
    }

    /// <summary>Returns the value of an objective including bonuses, or 0 if it is not tracked.</summary>
    public float GetFullValue(Objective? objective) => this[objective]?.GetFullValue() ?? 0;

    /// <summary>The statistics of a run in which nothing has happened: every key is tracked, with a value of 0.</summary>
    public static ObjectiveStats CreateZeroed()
    {
        ObjectiveStats stats = new();
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            stats[new(key)] = new();
        return stats;
    }

    public void SetStats(Objective? objective, ObjectiveValues values)
    {
        if (objective is not null)
            _values[objective] = values;
    }

    /// <summary>Ignores objectives that are not tracked.</summary>
    public void AddValue(Objective? objective, float value, float extraValue)
    {
        if (this[objective] is not { } values)
            return;
        values.Value += value;
        values.ExtraValue += extraValue;
    }

    /// <summary>Replaces the value but adds the extra value. The objective must be tracked.</summary>
    public void SetValue(Objective objective, float value, float extraValue)
    {
        var values = _values[objective];
        values.Value = value;
        values.ExtraValue += extraValue;
    }

    /// <summary>Copies the entries of other statistics, replacing those with the same key.</summary>
    public void AddRange(ObjectiveStats? other)
    {
        foreach (var (objective, values) in other?._values ?? [])
            _values[objective] = values;
    }

    public Dictionary<Objective, ObjectiveValues>.Enumerator GetEnumerator() => _values.GetEnumerator();

    IEnumerator<KeyValuePair<Objective, ObjectiveValues>> IEnumerable<KeyValuePair<Objective, ObjectiveValues>>.GetEnumerator() =>
        GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
