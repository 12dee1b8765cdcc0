using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Talvo.Objectives;

/// <summary>The counts of a run. Keys and values stay those of whoever put them in.</summary>
public class ObjectiveStats : IEnumerable<KeyValuePair<Objective, ObjectiveValues>>
{
    private readonly Dictionary<Objective, ObjectiveValues> _values = [];

    /// <summary>Null for what is not counted.</summary>
    [DisallowNull]
    public ObjectiveValues? this[Objective? objective]
    {
        get => objective is null ? null : _values.GetValueOrDefault(objective);
        set => SetStats(objective, value);
    }

    public void SetStats(Objective? objective, ObjectiveValues values)
    {
        if (objective is not null)
            _values[objective] = values;
    }

    /// <summary>Does nothing for what is not counted.</summary>
    public void AddValue(Objective? objective, float value, float extraValue)
    {
        if (this[objective] is not { } values)
            return;
        values.Value += value;
        values.ExtraValue += extraValue;
    }

    /// <summary>The extra value still adds up. For what is counted only.</summary>
    public void SetValue(Objective objective, float value, float extraValue)
    {
        var values = _values[objective];
        values.Value = value;
        values.ExtraValue += extraValue;
    }

    /// <summary>Takes over what another one counts, in place of the own counts of the same.</summary>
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
