using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A row in the pause screen's list of abilities.</summary>
public class CharacterSkill : DataRow
{
    public DataField Icon = null!;
    public DataField AbilityType = null!;
    public DataField Description = null!;
}
