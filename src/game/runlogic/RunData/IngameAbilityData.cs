using Talvo.Character;

namespace Talvo.GameLogic;

/// <summary>What the agent can do in a run.</summary>
public class IngameAbilityData
{
    /// <summary>Null for an agent who does not fly.</summary>
    public FlyControlProvider? FlyControlProvider;
    public Gadget? Gadget;
}
