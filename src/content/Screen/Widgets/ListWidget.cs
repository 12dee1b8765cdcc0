using Korvat.GUIEngine.Components;

namespace Talvo.Content.Screen;

/// <summary>Builder for the entry templates of a list.</summary>
internal sealed class ListWidget<TRow>(Widget content, TRow row, GUIContainer container, GUIScrollListNew? scroll)
{
    public GUIContainer Container => container;
    public GUIScrollListNew Scroll => scroll ?? throw new InvalidOperationException("The list does not scroll.");

    /// <summary>
    /// Adds the template for the next row type, starting with 0. In a vertical list, entries that are narrow enough to share a line form a
    /// grid.
    /// </summary>
    /// <param name="build">Fills the entry and binds the fields of its row.</param>
    public ListWidget<TRow> Entry(float width, float height, Action<Widget, TRow> build)
    {
        var entry = content.Group(Placement.Top(0, 0, width, height)).Named("Entry").Hidden();
        var isGrid = 2 * width + container.contentDistance <= content.Width;
        container.EntryTemplates.Add(
            new() { rectTransform = entry.Rect, Type = isGrid ? GUIContainer.ItemCount.Multiple : GUIContainer.ItemCount.Simple }
        );
        build(entry, row);
        return this;
    }
}
