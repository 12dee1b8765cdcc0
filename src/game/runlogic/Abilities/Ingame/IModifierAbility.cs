namespace Talvo.Abilities.Ingame;

/// <summary>An ability that changes a value of the run by being there.</summary>
public interface IModifierAbility : IAbility;

/// <inheritdoc cref="IModifierAbility"/>
public interface IModifierAbility<T> : IModifierAbility
{
    T ApplyModifier(T value);
}
