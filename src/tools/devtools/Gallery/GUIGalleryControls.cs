/*
 * Shows controls whose state lives in the shared GalleryModel rather than in the page. A click
 * changes the model through Change, which then calls Refresh to bring the buttons and the tick
 * into line with it. The language and popup buttons start tasks instead and leave that state
 * alone.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;

namespace Talvo.DevTools.Gallery;

/// <summary>A page with the controls that take values. The tick box enables the price button.</summary>
public sealed class GUIGalleryControls : GUITabScreen
{
    public DataModel<GalleryControlsRow> Fields = new();
}

public sealed class GalleryControlsRow : DataRow
{
    public DataField Number = null!;
    public DataField Code = null!;
    public DataField Tick = null!;
    public DataField Price = null!;
    public EventField OnMusicOn = null!;
    public EventField OnMusicOff = null!;
    public EventField OnLanguage = null!;
    public EventField OnTick = null!;
    public EventField OnBuy = null!;
    public EventField OnVideo = null!;
}

public sealed class GalleryControlsController(GalleryModel model) : GalleryTabsController<GUIGalleryControls>(model)
{
    private GalleryControlsRow Fields => _gui.Fields.DataRow;

    protected override void InitializeEx()
    {
        // Each music button stands for the current state, so clicking the "on" button switches the
        // music off, and the other way round.
        Fields.OnMusicOn.SetOnClick(_ => Change(() => Model.IsMusicOn = false));
        Fields.OnMusicOff.SetOnClick(_ => Change(() => Model.IsMusicOn = true));
        Fields.OnTick.SetOnClick(_ => Change(() => Model.IsTicked = !Model.IsTicked));
        Fields.OnLanguage.SetOnClickTask(_ => ServiceLocator.Get<LocalizationService>().ChangeToNextLocalization());
        Fields.OnBuy.SetOnClickTask(_ => GUIController.ShowScreen<GalleryPopupController<GUIGalleryCelebration>>(Model, alignZpos: true));
        Fields.OnVideo.SetOnClickTask(_ => GUIController.ShowScreen<GalleryPopupController<GUIGalleryDialog>>(Model, alignZpos: true));
        Fields.Code.Set("TALVO");
        Fields.Price.Set("Price", $"{1200:N0}", " <sprite=0>");
        // Needed once at the start, because the model may already hold values that differ from the
        // template's look.
        Refresh();
    }

    /// <summary>
    /// Changes to the music and tick flags go through here; one made directly on the model would
    /// not show until the next Refresh.
    /// </summary>
    private void Change(Action change)
    {
        change();
        Refresh();
    }

    /// <summary>
    /// Derives the whole display from the model, so exactly one of the two music buttons is visible
    /// and the buy button works only while the box is ticked.
    /// </summary>
    private void Refresh()
    {
        Fields.OnMusicOn.SetVisible(Model.IsMusicOn);
        Fields.OnMusicOff.SetVisible(!Model.IsMusicOn);
        Fields.Tick.SetVisible(Model.IsTicked);
        Fields.OnBuy.SetState(Model.IsTicked ? ButtonState.Normal : ButtonState.Disabled);
    }
}
