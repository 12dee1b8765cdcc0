using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Slots that show a widget once their field receives a model.</content>
internal sealed partial class Widget
{
    /// <summary>A slot for a <see cref="BadgeModel"/>; by default on this widget's upper right corner.</summary>
    public Widget BadgeSlot(DataField field, Placement? place = null) => Slot<BadgeDisplaySlot>(field, place ?? Places.Badge);

    /// <summary>A slot for a <see cref="TopbarInfoDisplayModel"/>, below a page's header.</summary>
    public Widget AgentStrip(DataField field) =>
        Slot<TopbarInfoDisplaySlot>(field, Places.PageRows(top: 891, bottom: Places.BelowAgentStrip + Places.Gap));

    /// <summary>Slots draw their widgets in front of all siblings; this widget is drawn in front of those.</summary>
    public Widget InFrontOfSlots()
    {
        Rect.LocalPosition -= 3 * Vector3.UnitZ;
        return this;
    }

    /// <summary>A tick on the corner of this widget, which covers an item slot.</summary>
    public Widget ReceivedTick(DataField received) =>
        Sprite(ScreenSprite.TickMark, Placement.TopRight(-8, -4, 56, 56)).InFrontOfSlots().ShownBy(received).Hidden().Popping();

    /// <summary>A slot for an <see cref="ItemDisplayModel"/>. The card is scaled to the rectangle's width.</summary>
    public Widget ItemSlot(DataField field, Placement place) => Slot<ItemDisplaySlot>(field, place, place.Size.X / Places.CardSize.X);
}
