using Talvo.Definitions;

namespace Talvo.Abilities;

/// <summary>The abilities of an item, or of everything that a player brings into a run.</summary>
public class AbilityList(params IEnumerable<Ability> abilities)
{
    private readonly List<Ability> _abilities = [.. abilities];

    public IReadOnlyList<Ability> Abilities => _abilities;

    public void Add(Ability ability) => _abilities.Add(ability);

    public void AddRange(AbilityList? other) => _abilities.AddRange(other?._abilities ?? []);

    public void Remove(Ability ability) => _abilities.Remove(ability);

    public void Clear() => _abilities.Clear();

    /// <summary>The sum of what fits exactly: a value for one environment does not count for none.</summary>
    public float GetAbilityValue(AbilityKind kind, uint reference, uint environment) =>
        _abilities.Sum(ability => ability.GetValue(kind, reference, environment));

    /// <summary>The sums of equal abilities, in the order of the first of each.</summary>
    public OrderedDictionary<Ability, float> GetAbilityValues()
    {
        OrderedDictionary<Ability, float> values = [];
        foreach (var ability in _abilities)
            values[ability] = values.GetValueOrDefault(ability) + ability.Value;
        return values;
    }
}
