/*
 * Hosts a second level of tabs inside a gallery page, tying one button to the tasks page and the
 * other to the cards page.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>A page with a tab strip and two inner pages.</summary>
public sealed class GUIGalleryWidgets : GUITabScreen
{
    public DataModel<GalleryWidgetsRow> Fields = new();
}

public sealed class GalleryWidgetsRow : DataRow
{
    public EventField OnTasks = null!;
    public EventField OnCards = null!;
}

public sealed class GalleryWidgetsController(GalleryModel model) : GalleryTabsController<GUIGalleryWidgets>(model)
{
    protected override void InitializeEx()
    {
        AddTab<GalleryTasksController>(_gui.Fields.DataRow.OnTasks);
        AddTab<GalleryCardsController>(_gui.Fields.DataRow.OnCards);
    }
}
