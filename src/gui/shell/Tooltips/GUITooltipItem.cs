/*
 * Holds the fields of a card's tooltip, which TooltipItemController fills; it hides the type line
 * or the class line when that line has no value.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class GUITooltipItem : GUITooltipBase
{
    public DataModel<TooltipItemFields> Fields = new();
}

public class TooltipItemFields : DataRow
{
    public DataField Name = null!;
    public DataField Icon = null!;
    public DataField Description = null!;

    /// <summary>The line with the agent's class.</summary>
    public DataField Rarity = null!;
    public DataField TypeName = null!;
}
