/*
 * Builds a gallery tab page with two entries, which lead to the tasks and the cards, and passes no
 * back handler.
 */
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryWidgetsTemplate : ViewTemplate<GUIGalleryWidgets>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        TabPage(
            onBack: null,
            new(ScreenIcon.Missions, "Button_Missions", fields.OnTasks),
            new(ScreenIcon.Suitcase, "Store_Briefcases", fields.OnCards)
        );
    }
}
