/*
 * Declares the view of the rank celebration, filled once by CharacterRankUpController, which also
 * plays its show and hide animations.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Tutorials point at its child "ButtonOk".</summary>
public class GUICharacterRankUp : GUIScreen
{
    public DataModel<CharacterRankUpFields> Fields = new();
}

public class CharacterRankUpFields : DataRow
{
    public DataField CharacterDisplaySlot = null!;
    public DataField Title = null!;
    public DataField Level = null!;
    public DataField AbilityLevelInfo = null!;
    public EventField OnOk = null!;
}
