/*
 * Builds the gallery's ranking page: Build binds a page list to the view's Players, and Player
 * lays out an entry of that list from the fields of its row.
 */
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryRankingTemplate : ViewTemplate<GUIGalleryRanking>
{
    protected override void Build() =>
        Page("Menu_Ranking").PageList(Model(view => view.Players), gap: 18).Entry(Places.ColumnWidth, 132, Player);

    private static void Player(Widget entry, GalleryEntryRow row)
    {
        entry.Row(entry.Area);
        entry.Title(row.Text, Left(18, 0, 132, 72));
        entry.Image(row.Icon, Left(162, 0, 108, 108));
        // Shown without markup, so characters in a title that look like tags appear as text.
        entry.Value(row.Title, Left(294, 0, 408, 60)).WithoutMarkup();
        entry.Value(row.Amount, Right(42, 0, 288, 60), HorizontalAlign.Right).Sized(48).Tinted(ScreenColors.Gold);
    }
}
