namespace Talvo.Abilities.Ingame;

/// <summary>Holds the abilities of a run, one per type.</summary>
public abstract class IngameAbilityManager
{
    protected readonly Dictionary<Type, IActiveAbility> activeAbilities = [];
    protected readonly Dictionary<Type, IModifierAbility> modifierAbilities = [];

    public virtual void AddModifier<T>(IModifierAbility<T> modifier) => modifierAbilities.Add(modifier.GetType(), modifier);

    public virtual void AddActiveAbility(IActiveAbility ability) => activeAbilities.Add(ability.GetType(), ability);

    /// <summary>Throws if the run has no such ability.</summary>
    public T GetActiveAbility<T>()
        where T : IActiveAbility => (T)activeAbilities[typeof(T)];

    /// <inheritdoc cref="GetActiveAbility{T}"/>
    public T GetModifier<T>()
        where T : IModifierAbility => (T)modifierAbilities[typeof(T)];

    public virtual void ClearAbilities()
    {
        activeAbilities.Clear();
        modifierAbilities.Clear();
    }

    public abstract void Init();
}
