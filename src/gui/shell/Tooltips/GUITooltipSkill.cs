/*
 * Holds the two text fields of a skill's tooltip, which TooltipSkillController fills on
 * initialization.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class GUITooltipSkill : GUITooltipBase
{
    public DataModel<TooltipSkillFields> Fields = new();
}

public class TooltipSkillFields : DataRow
{
    public DataField Name = null!;
    public DataField Description = null!;
}
