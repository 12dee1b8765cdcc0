namespace Talvo.Abilities.Ingame;

/// <summary>Something that an agent can do in a run.</summary>
public interface IAbility;
