/*
 * Drives five popups with one generic controller. The view classes add no members of their own;
 * their types select the popup and, for the sheet, the number of items. The controller fills the
 * sample fields and ties the buttons to closing.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>Base class of the gallery's popups, which differ only in their templates.</summary>
public abstract class GUIGalleryPopup : GUIScreen
{
    public DataModel<GalleryPopupRow> Fields = new();
    public DataModel<GalleryEntryRow> Items = new();
}

/// <summary>
/// This class and its siblings stay separate types because GalleryPopupController takes the view as
/// its type argument.
/// </summary>
public sealed class GUIGalleryDialog : GUIGalleryPopup;

public sealed class GUIGallerySheet : GUIGalleryPopup;

public sealed class GUIGalleryCelebration : GUIGalleryPopup;

public sealed class GUIGalleryStage : GUIGalleryPopup;

public sealed class GUIGalleryOverlay : GUIGalleryPopup;

public sealed class GalleryPopupRow : DataRow
{
    public DataField Portrait = null!;
    public DataField Progress = null!;
    public EventField OnOk = null!;
    public EventField OnCancel = null!;
    public EventField OnClose = null!;
}

public sealed class GalleryPopupController<TView>(GalleryModel model) : GUIScreenController<GalleryModel, TView>(model)
    where TView : GUIGalleryPopup
{
    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Portrait.Set(GalleryModel.Portrait(0));
        fields.Progress.Set(0.7f);
        // The three buttons share the inherited OnClose handler, so confirming and cancelling have
        // the same effect.
        foreach (var button in (EventField[])[fields.OnOk, fields.OnCancel, fields.OnClose])
            button.SetOnClickTask(OnClose);
        GalleryEntryRow.Fill(
            _gui.Items,
            count: _gui is GUIGallerySheet ? 14 : 3,
            (row, index) =>
            {
                row.Icon.Set(GalleryModel.ItemIcon(index));
                // Amounts rise in steps of 25, from x25 to x75 for three items and to x350 for the
                // sheet's 14.
                row.Amount.Set($"x{25 * (index + 1)}");
            }
        );
    }
}
