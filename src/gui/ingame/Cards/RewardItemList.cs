using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A row of a reward list.</summary>
public class RewardItemList : DataRow
{
    public ItemDisplayModel? ItemModel;

    /// <summary>Bound to an <see cref="ItemDisplaySlot"/>; set <see cref="ItemModel"/> as its value to create the card.</summary>
    public DataField Slot = null!;

    /// <summary>Marks an item that was found in a suitcase. Only the result screen of an endless run shows it.</summary>
    public DataField Suitcase = null!;
}
