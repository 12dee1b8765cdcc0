using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The counter bubble on a button or card.</summary>
public class GUIBadge : GUIDisplay
{
    public DataModel<BadgeField> Fields = new();
}

public class BadgeField : DisplayField
{
    public DataField Amount = null!;
}
