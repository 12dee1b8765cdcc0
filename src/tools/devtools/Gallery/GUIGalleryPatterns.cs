/*
 * Links five buttons to five popups, one for each pattern. The popups share the controller
 * GalleryPopupController, so the view type given to Opens is what decides which one appears.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>A page whose buttons open the other patterns.</summary>
public sealed class GUIGalleryPatterns : GUITabScreen
{
    public DataModel<GalleryPatternsRow> Fields = new();
}

public sealed class GalleryPatternsRow : DataRow
{
    public EventField OnDialog = null!;
    public EventField OnSheet = null!;
    public EventField OnCelebration = null!;
    public EventField OnStage = null!;
    public EventField OnOverlay = null!;
}

public sealed class GalleryPatternsController(GalleryModel model) : GalleryTabsController<GUIGalleryPatterns>(model)
{
    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        Opens<GUIGalleryDialog>(fields.OnDialog);
        Opens<GUIGallerySheet>(fields.OnSheet);
        Opens<GUIGalleryCelebration>(fields.OnCelebration);
        Opens<GUIGalleryStage>(fields.OnStage);
        Opens<GUIGalleryOverlay>(fields.OnOverlay);
    }

    /// <summary>
    /// The popup is created on the click, not when the page is set up, and gets this page's model.
    /// The constraint matches that of GalleryPopupController, so another kind of view does not
    /// compile.
    /// </summary>
    private void Opens<TView>(EventField button)
        where TView : GUIGalleryPopup =>
        button.SetOnClickTask(_ => GUIController.ShowScreen<GalleryPopupController<TView>>(Model, alignZpos: true));
}
