using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A row of a list of store cards.</summary>
public class StoreContentItemDisplay : DataRow
{
    /// <summary>Takes a <see cref="StoreItemDisplayModel"/>.</summary>
    public DataField ItemSlot = null!;
}
