namespace Talvo.Abilities.Ingame;

/// <summary>An ability that the player activates in a run.</summary>
public interface ITalvoActiveAbility
{
    uint ID { get; }
    bool OnCoolDown { get; }

    /// <summary>Whether the agent owns the ability.</summary>
    bool HasAbility { get; }
}
