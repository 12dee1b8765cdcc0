using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>Base class of the gallery's frame and pages, which the back key does not close.</summary>
public abstract class GalleryTabsController<TView>(GalleryModel model) : GUITabScreenController<GalleryModel, TView>(model)
    where TView : GUITabScreen
{
    public override Task OnBack() => Task.CompletedTask;

    protected void AddTab<TController>(EventField button)
        where TController : IGUIController
    {
        _gui.ScreenHighlightedButtons[typeof(TController)] = button;
        button.SetOnClickTask(_ => GuiTabChanger.ChangeTab<TController>(_gui.tabContainer, Model, _gui));
    }
}
