namespace Talvo.Abilities.Ingame;

/// <summary>An ability that must be activated.</summary>
public interface IActiveAbility : IAbility
{
    /// <summary>Returns false if the ability cannot be activated now.</summary>
    bool Activate();
}
