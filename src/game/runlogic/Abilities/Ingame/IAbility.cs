namespace Talvo.Abilities.Ingame;

/// <summary>An agent's ability in a run.</summary>
public interface IAbility;
