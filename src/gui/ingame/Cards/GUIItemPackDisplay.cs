using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A bundle's icon and amount, without a frame.</summary>
public class GUIItemPackDisplay : GUIDisplay
{
    public DataModel<ItemPackDisplayField> Fields = new();
}

public class ItemPackDisplayField : DisplayField
{
    public DataField Amount = null!;
}
