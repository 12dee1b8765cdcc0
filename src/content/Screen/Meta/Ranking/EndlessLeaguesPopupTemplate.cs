/*
 * Builds the sheet that lists the leagues. Build makes the list and keeps its scroll on View, and
 * AddLeague draws an entry with emblem, name, promotion text and rewards, plus a highlight for the
 * player's own league.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Ranking;

internal sealed class EndlessLeaguesPopupTemplate : ViewTemplate<GUIEndlessLeaguesPopup>
{
    private const float TextLeft = 264;
    private const float SlotWidth = 216;

    protected override void Build()
    {
        var sheet = Sheet(1800, "Leaderboard_Leagues", Row(view => view.Fields).OnClose);
        View.LeagueScrollList = sheet
            .VerticalList(Model(view => view.LeagueList), Bottom(0, 30, 960, 1668), gap: 18, endSpace: 12, isZoomed: true)
            .Entry(960, 312, AddLeague)
            .Scroll;
    }

    private static void AddLeague(Widget entry, EndlessLeaguesInfo row)
    {
        entry.Row(entry.Area);
        // Hidden until the row marks the league as the player's own. The frame, rays and label are
        // its children, so they appear together with it.
        var own = entry.Plate(ScreenColors.Gold, entry.Area).ShownBy(row.CurrentLeagueBackground).Hidden();
        own.Plate(ScreenColors.Ink6, Center(0, 0, entry.Width - 16, entry.Height - 16));
        own.Rays(ScreenColors.Gold, Left(-30, 18, 330, 330));
        own.Outlined("Leaderboard_YourLeague", BottomLeft(18, 18, 234, 48)).Sized(36).Tinted(ScreenColors.Gold);

        entry.Image(row.LeagueIcon, Left(27, 18, 216, 216));
        entry.Title(row.LeagueName, TopLeft(TextLeft, 16, 660, 68), HorizontalAlign.Left);
        entry.Small(row.PromotionInfoText, TopLeft(TextLeft, 84, 660, 86)).Wrapped(VerticalAlign.Top);
        // The slots start at 264, 492 and 720, and the third ends at 936 of the entry's 960 units.
        // A fourth would run over the edge. A slot's visibility is bound to its amount.
        foreach (var (index, (placement, icon, amount)) in row.RewardSlots.Index())
        {
            var slot = entry.Well(BottomLeft(TextLeft + index * (SlotWidth + 12), 20, SlotWidth, 116)).ShownBy(amount);
            slot.Small(LabelText.Localized(placement), Top(0, 6, SlotWidth - 24, 44), HorizontalAlign.Center);
            slot.Image(icon, BottomLeft(18, 10, 56, 56));
            slot.Value(amount, BottomRight(12, 10, 122, 56), HorizontalAlign.Center);
        }
    }
}
