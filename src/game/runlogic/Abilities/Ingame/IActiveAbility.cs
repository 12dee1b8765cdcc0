namespace Talvo.Abilities.Ingame;

/// <summary>An ability that has to be set off.</summary>
public interface IActiveAbility : IAbility
{
    /// <summary>False when it cannot be set off now.</summary>
    bool Activate();
}
