namespace Talvo.Abilities.Ingame;

/// <summary>A passive ability that modifies a value of the run.</summary>
public interface IModifierAbility : IAbility;

/// <inheritdoc cref="IModifierAbility"/>
public interface IModifierAbility<T> : IModifierAbility
{
    T ApplyModifier(T value);
}
