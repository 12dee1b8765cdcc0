namespace Talvo.Abilities.Ingame;

/// <summary>Something that the player sets off in a run.</summary>
public interface ITalvoActiveAbility
{
    uint ID { get; }
    bool OnCoolDown { get; }

    /// <summary>Whether the agent has it at all.</summary>
    bool HasAbility { get; }
}
