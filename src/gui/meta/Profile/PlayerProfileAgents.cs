using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A list row with one agent card.</summary>
public class PlayerProfileAgents : DataRow
{
    public DataField CharacterSlot = null!;
}
