using Korvat.GUIEngine;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Slots that show a widget once their field receives a model.</content>
internal sealed partial class Widget
{
    /// <summary>A slot for a <see cref="BadgeModel"/>; by default on this widget's upper right corner.</summary>
    public Widget BadgeSlot(DataField field, Placement? place = null) => Slot<BadgeDisplaySlot>(field, place ?? Places.Badge);

    /// <summary>A slot for an <see cref="ItemDisplayModel"/>. The card is scaled to the rectangle's width: 156, 240 or 480.</summary>
    public Widget ItemSlot(DataField field, Placement place) => Slot<ItemDisplaySlot>(field, place, place.Size.X / Places.CardSize.X);
}
