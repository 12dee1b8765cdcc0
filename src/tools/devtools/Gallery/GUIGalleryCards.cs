/*
 * Fills an inner page with sample data: a remaining time, three pager entries and 28 cards. Both
 * lists go through GalleryEntryRow.Fill, which clears the list and calls back once per row with
 * its index.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>An inner page with a pager and a grid of cards.</summary>
public sealed class GUIGalleryCards : GUITab
{
    public DataModel<GalleryEntryRow> Head = new();
    public DataModel<GalleryEntryRow> Pages = new();
    public DataModel<GalleryEntryRow> Cards = new();
}

public sealed class GalleryCardsController(GalleryModel model) : GUITabController<GalleryModel, GUIGalleryCards>(model)
{
    private const int Rarities = 4;

    protected override void InitializeEx()
    {
        _gui.Head.DataRow.Text.Set("time_days_hours", 1, 4);
        GalleryEntryRow.Fill(
            _gui.Pages,
            count: 3,
            (row, index) =>
            {
                row.Icon.Set(GalleryModel.Portrait(index));
                row.Title.Set("MissonIndex", index + 1);
                // Gives 12/30, 19/30 and 26/30 for the three pages.
                row.Amount.Set($"{index * 7 + 12}/30");
                row.Mark.SetVisible(index > 0);
            }
        );
        GalleryEntryRow.Fill(
            _gui.Cards,
            count: 28,
            (row, index) =>
            {
                row.Icon.Set(GalleryModel.ItemIcon(index));
                // The integer division makes the amounts fall quickly: 2,500, 1,250, 500 and so
                // on, down to 3 for the last card.
                row.Amount.Set($"x{2500 / (index * index + 1):N0}");
                // Marks the last card of each run of seven: indexes 6, 13, 20 and 27.
                row.Mark.SetVisible(index % 7 == 6);
            },
            typeOf: index => index % Rarities
        );
    }
}
