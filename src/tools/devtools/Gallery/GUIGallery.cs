/*
 * Runs the gallery's outer frame, with a coin counter, a badge and four tabs. GalleryController
 * ties each tab button to the controller of its page and then fills the frame's own fields.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>
/// The frame of the widget gallery, which shows every pattern and shared widget at work. Open it with <c>--scene Kit</c>.
/// </summary>
public sealed class GUIGallery : GUITabScreen
{
    public DataModel<GalleryRow> Fields = new();
}

/// <summary>
/// The fields start as null and are used without a check, so they must be bound before InitializeEx
/// runs.
/// </summary>
public sealed class GalleryRow : DataRow
{
    public DataField Coins = null!;
    public DataField Badge = null!;
    public EventField OnAddCoins = null!;
    public EventField OnWidgets = null!;
    public EventField OnRanking = null!;
    public EventField OnControls = null!;
    public EventField OnPatterns = null!;
}

public sealed class GalleryController(GalleryModel model) : GalleryTabsController<GUIGallery>(model)
{
    private int _coins = 1_284_580;

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        AddTab<GalleryWidgetsController>(fields.OnWidgets);
        AddTab<GalleryRankingController>(fields.OnRanking);
        AddTab<GalleryControlsController>(fields.OnControls);
        AddTab<GalleryPatternsController>(fields.OnPatterns);
        fields.Badge.Set(200);
        fields.Coins.Set($"{_coins:N0}");
        // The addition happens inside the interpolation, before formatting, so the first click
        // shows 1,285,580 in a culture that groups with commas.
        fields.OnAddCoins.SetOnClick(_ => fields.Coins.Set($"{_coins += 1000:N0}"));
    }
}
