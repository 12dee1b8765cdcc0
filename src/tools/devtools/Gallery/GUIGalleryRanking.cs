/*
 * Fills a list with 200 invented players, computed from the row index so that each run shows the
 * same ranking.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>A page with a long list.</summary>
public sealed class GUIGalleryRanking : GUITabScreen
{
    public DataModel<GalleryEntryRow> Players = new();
}

public sealed class GalleryRankingController(GalleryModel model) : GalleryTabsController<GUIGalleryRanking>(model)
{
    protected override void InitializeEx() =>
        GalleryEntryRow.Fill(
            _gui.Players,
            count: 200,
            (row, index) =>
            {
                row.Icon.Set(GalleryModel.Portrait(index));
                row.Text.Set(index + 1);
                // Gives three-digit numbers from 100 to 999: index 1 gives 137 and index 25 gives
                // 125. No number repeats within the 200 rows.
                row.Title.Set($"Agent {index * 37 % 900 + 100}");
                row.Amount.Set($"{9_000_000 / (index + 1):N0}");
            }
        );
}
