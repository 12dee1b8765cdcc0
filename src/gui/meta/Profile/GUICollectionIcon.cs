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

    /// <summary>How to unlock more items.</summary>
    public DataField Hint = null!;
}

public class CollectionIconData : CollectionItemData;
