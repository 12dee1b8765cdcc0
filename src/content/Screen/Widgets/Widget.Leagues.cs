/*
 * Lays out a league's summary line and a player's leaderboard row from the shared plates, images
 * and labels. Both use fixed offsets that suit a height of 132. Later children are drawn over
 * earlier ones, so backgrounds come first.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Leagues and leaderboards.</content>
internal sealed partial class Widget
{
    /// <summary>A league's emblem and name, and its required score; 132 units high.</summary>
    public Widget LeagueLine(ImageSource emblem, LabelText name, LabelText score, Placement place)
    {
        const float left = 126;
        var line = Group(place);
        // The texts get what remains to the right of the emblem, which takes 114 plus a gap of 12.
        var width = line.Width - left;
        line.Image(emblem, Placement.Left(0, 0, 114, 114));
        line.Value(name, Placement.TopLeft(left, 14, width, 52));
        line.Small(score, Placement.BottomLeft(left, 14, width, 48)).Sized(38);
        return line;
    }

    /// <summary>Fills this widget, 132 units high, with one player of a leaderboard.</summary>
    public void LeaderboardRow(EndlessRankingUserList row)
    {
        Row(Area).ShownBy(row.BaseBg);
        var own = Plate(ScreenColors.Gold, Area).ShownBy(row.MeBg).Hidden();
        // Centred and 12 smaller each way, it leaves a gold edge 6 wide; as a child it is hidden
        // along with the gold plate.
        own.Plate(ScreenColors.Ink6, Placement.Center(0, 0, Width - 12, Height - 12));
        Title(row.Rank, Placement.Left(12, 0, 108, 72));
        Image(row.PlayerIcon, Placement.Left(126, 0, 108, 108));
        Image(row.NametagIcon, Placement.Left(252, 0, 464, 116));
        Outlined(row.UserName, Placement.Left(276, 20, 334, 54), HorizontalAlign.Left).WithoutMarkup();
        Small(row.CharacterName, Placement.Left(276, -25, 384, 44)).Tinted(Color.White);
        Value(row.Score, Placement.Right(36, 0, 258, 60), HorizontalAlign.Right).Sized(48).Tinted(ScreenColors.Gold);
    }
}
