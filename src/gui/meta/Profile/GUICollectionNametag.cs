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
}

public class CollectionNametagData : CollectionItemData;
