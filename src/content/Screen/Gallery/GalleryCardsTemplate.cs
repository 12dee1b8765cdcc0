/*
 * Builds a gallery page that shows card widgets with sample data: a pager of posters at the top, a
 * section header, and a grid of cards below. Pages and Cards are separate models, and Poster lays
 * out one page of the pager.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryCardsTemplate : ViewTemplate<GUIGalleryCards>
{
    protected override void Build()
    {
        var page = InnerPage();
        page.Pager(Model(view => view.Pages), Places.PageRows(top: 903, bottom: 372)).Entry(Places.ColumnWidth, 531, Poster);
        page.SectionHeader(
            "Store_Coins",
            Color.Hex("2C6DF2"),
            Places.PageRows(top: 348, bottom: 252),
            LabelText.Localized(Row(view => view.Head).Text)
        );
        var grid = page.PageList(Model(view => view.Cards), top: 240);
        // The rarity is fixed when a card is built and is not bound, so the grid gets one entry
        // template for each rarity, in the order of the enum.
        foreach (var rarity in Enum.GetValues<CardRarity>())
            grid.Entry(
                240,
                288,
                (entry, row) =>
                {
                    entry.Card(rarity, row.Icon, entry.Area, row.Amount);
                    entry.Lock(entry.Area).ShownBy(row.Mark);
                }
            );
    }

    private static void Poster(Widget entry, GalleryEntryRow row)
    {
        var panel = entry.Well(Top(0, 12, entry.Width - 12, 468));
        panel.Photo(row.Icon, Left(54, -12, 432, 324), LabelText.Localized(row.Title));
        // The row's Progress, Mark and Text fields each drive one star here, while the goals'
        // numbers are fixed texts.
        panel.StarGoals(
            TopRight(48, 48, 468, 200),
            starSize: 144,
            (row.Progress, LabelText.Literal("500")),
            (row.Mark, LabelText.Literal("2,000")),
            (row.Text, LabelText.Literal("9,000"))
        );
        panel.CostChip(ScreenIcon.GizmoEpic, row.Amount, BottomRight(138, 48, 288, 120));
    }
}
