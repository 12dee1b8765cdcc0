/*
 * Turns list rows into store card slots, applying one factor to the entry's size and to the slot's
 * content, so that spacing and cards shrink together.
 */
using Talvo.Art.Screen.Store;
using Talvo.GUI;

namespace Talvo.Content.Screen.Store;

internal static class StoreCardLists
{
    /// <summary>Makes the list's entries store cards.</summary>
    public static ListWidget<StoreContentItemDisplay> StoreCards(this ListWidget<StoreContentItemDisplay> list, float scale = 1) =>
        list.Entry(
            StoreSprites.CardWidth * scale,
            StoreSprites.CardHeight * scale,
            (entry, row) => entry.Slot<StoreItemDisplaySlot>(row.ItemSlot, entry.Area, scale)
        );
}
