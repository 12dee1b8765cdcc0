using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The view of the name tag collection. Tutorials point at its child "ScrollList".</summary>
public class GUICollectionNametag : GUITab
{
    public DataModel<CollectionNametagFields> Fields = new();
    public DataModel<CollectionNametagData> CollectionNametagDataList = new();
    public GUIContainer Container = null!;
}

public class CollectionNametagFields : DataRow
{
    public EventField OnBack = null!;

    /// <summary>How to unlock more items.</summary>
    public DataField Hint = null!;
}

public class CollectionNametagData : CollectionItemData;
