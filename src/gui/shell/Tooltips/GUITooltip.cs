/*
 * Holds the name and description fields that TooltipController fills when the tooltip opens.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class GUITooltip : GUITooltipBase
{
    public DataModel<TooltipFields> Fields = new();
}

public class TooltipFields : DataRow
{
    public DataField Name = null!;
    public DataField Description = null!;
}
