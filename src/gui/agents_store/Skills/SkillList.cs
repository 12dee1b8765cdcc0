using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A row in the list of an agent's skills.</summary>
public class SkillList : DataRow
{
    public SkillDisplayModel? SkillModel;
    public SkillField Slot = null!;
}
