using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>Base class of the rows of the icon and name tag collections.</summary>
public abstract class CollectionItemData : DataRow
{
    /// <summary>The item's currency id.</summary>
    public uint ID;
    public DataField Icon = null!;
    public DataField Name = null!;
    public DataField OwnedComponent = null!;
    public DataField NotOwnedComponent = null!;
    public DataField SelectedComponent = null!;
    public EventField OnSelect = null!;
}
