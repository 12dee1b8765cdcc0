using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The view of the icon collection. Tutorials point at its child "ScrollList".</summary>
public class GUICollectionIcon : GUITab
{
    public DataModel<CollectionIconFields> Fields = new();
    public DataModel<CollectionIconData> CollectionIconDataList = new();
    public GUIContainer Container = null!;
}

public class CollectionIconFields : DataRow
{
    public EventField OnBack = null!;
}

public class CollectionIconData : CollectionItemData;
