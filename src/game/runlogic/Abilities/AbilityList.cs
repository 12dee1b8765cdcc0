using Talvo.Definitions;

namespace Talvo.Abilities;

/// <summary>The abilities of an item, or all abilities that a player brings into a run.</summary>
public class AbilityList(params IEnumerable<Ability> abilities)
{
    private readonly List<Ability> _abilities = [.. abilities];

    public IReadOnlyList<Ability> Abilities => _abilities;

    public void Add(Ability ability) => _abilities.Add(ability);

    public void AddRange(AbilityList? other) => _abilities.AddRange(other?._abilities ?? []);

    public void Remove(Ability ability) => _abilities.Remove(ability);

    public void Clear() => _abilities.Clear();

    /// <summary>Sums exact matches only: an environment-specific value does not count for environment 0.</summary>
    public float GetAbilityValue(AbilityKind kind, uint reference, uint environment) =>
        _abilities.Sum(ability => ability.GetValue(kind, reference, environment));

    /// <summary>Sums the values of equal abilities, in order of first occurrence.</summary>
    public OrderedDictionary<Ability, float> GetAbilityValues()
    {
        OrderedDictionary<Ability, float> values = [];
        foreach (var ability in _abilities)
            values[ability] = values.GetValueOrDefault(ability) + ability.Value;
        return values;
    }
}
