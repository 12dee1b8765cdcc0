/*
 * Builds the profile page from three parts: a pass with the player's identity and level, a paper
 * with statistics, and a button for the achievements. Build places the parts and passes the bound
 * fields on to AddPass and AddRecord. Some objects start hidden and are stored on View, so that
 * the view can reach them later. The statistics arrive as a single text, which AddRecord must keep
 * in line with icons it places one by one.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Profile;

internal sealed class PlayerProfileTemplate : ViewTemplate<GUIPlayerProfile>
{
    /// <summary>
    /// The distance between two statistics, shared by the icons, the rules and the line spacing of
    /// the text.
    /// </summary>
    private const float LinePitch = 96;

    /// <summary>The icon of each line of the statistics.</summary>
    private static readonly ScreenIcon[] StatisticIcons =
    [
        ScreenIcon.Shoe,
        ScreenIcon.Clock,
        ScreenIcon.Star,
        ScreenIcon.League,
        ScreenIcon.Agent,
        ScreenIcon.Car,
        ScreenIcon.Pigeon,
    ];

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = InnerPage();
        AddPass(page.Panel(Places.PageRows(top: 879, bottom: 219)), fields);
        AddRecord(page.Sprite(ScreenSprite.Paper, Places.PageRows(top: 171, bottom: -645)).Rising(delay: 0.06f), fields);
        page.Button(ButtonColor.Blue, "Tasks_Achievements", fields.AchievementsClicked, Center(0, -775, 720, 160), ScreenIcon.Trophy);

        // The desktop has no games service to sign in to.
        var signIn = page.Group(Center(0, -775, Places.ColumnWidth, 132)).Hidden();
        var row = signIn.SettingRow(ScreenIcon.Agent, LabelText.Localized(fields.SocialHeader), signIn.Area, fields.OnSocialClick);
        // View gets this object although its group is hidden. The group has the same centre as the
        // achievements button, so showing it would cover that button.
        View.SocialOnlineButton = row.Image(ScreenIcon.Tick, Right(132, 0, 72, 72)).Object;
    }

    private static void AddRecord(Widget paper, PlayerProfileFields fields)
    {
        const float top = 120;
        const float textSize = 46;
        // Must follow from the size that the text really has, because the spacing factor below is
        // derived from it.
        const float lineHeight = textSize * 1.21f;
        paper.Sprite(ScreenSprite.Clip, TopRight(108, -36, 44, 108)).Tilted(8);
        paper.Image(ScreenIllustration.Seal, BottomRight(48, 48, 384, 384)).Dimmed(0.1f).Tilted(12);
        paper.Value("PlayerProfile_Record", TopLeft(48, 30, 816, 72)).Sized(54).Tinted(ScreenColors.Ink6).UpperCase();
        foreach (var (index, icon) in StatisticIcons.Index())
        {
            // The rows start at 120, 216 and so on; the seventh ends at 792, within the paper's
            // 816 units.
            var y = top + index * LinePitch;
            // The first rule is 6 units thick and centred on the top edge of the row; the others
            // are thinner and fainter.
            paper.Fill(ScreenColors.Ink6.Fade(index == 0 ? 0.8f : 0.2f), Top(0, y - 3, paper.Width - 96, index == 0 ? 6 : 3));
            paper.Image(icon, TopLeft(54, y + 14, 68, 68));
        }

        // One label holds the whole list, so its lines must come in the order of StatisticIcons,
        // one line per icon. A line that wraps would push the later ones off their icons.
        var text = paper.Value(fields.StatisticsBlob, TopLeft(150, top, 858, StatisticIcons.Length * LinePitch));
        // The natural line height is 46 * 1.21 = 55.66 units, so a factor of 96 / 55.66, about
        // 1.72, brings the lines to the pitch of the icons.
        text.Sized(textSize).Tinted(ScreenColors.Ink8).Get<TextLabel>().LineSpacing = LinePitch / lineHeight;
    }

    /// <summary>A decorative bar code.</summary>
    private static void AddBarCode(Widget area)
    {
        const int bars = 22;
        // The square of the index, modulo 7 and then 3, gives 0, 1 or 2, hence widths of 4, 7 or
        // 10 units in a pattern that looks irregular but is the same each time. Bar 3 gives 9 % 7
        // = 2, so 10 units. In an area 288 wide the bars start about 13 units apart and never
        // touch.
        for (var bar = 0; bar < bars; bar++)
            area.Fill(ScreenColors.SecondText, Left(bar * area.Width / bars, 0, 4 + bar * bar % 7 % 3 * 3, area.Height));
    }

    private void AddPass(Widget pass, PlayerProfileFields fields)
    {
        // The right column starts 36 units after the portrait, which ends at 48 + 312 = 360.
        const float left = 396;
        const float width = 612;
        pass.Image(ScreenIllustration.Seal, TopLeft(42, 24, 90, 90));
        pass.Title("PlayerProfile_Pass", TopLeft(150, 33, 780, 72), HorizontalAlign.Left).UpperCase();
        pass.Fill(ScreenColors.Gold, Top(0, 132, pass.Width - 96, 6));
        pass.Image(fields.Icon, TopLeft(48, 174, 312, 312)).Tilted(3).Punching(fields.Icon, scale: 1.1f, seconds: 0.25f);
        AddBarCode(pass.Group(BottomLeft(60, 84, 288, 54)));
        pass.Small(fields.AccountId, BottomLeft(48, 28, 312, 52), HorizontalAlign.Center).Sized(42);

        var nameTag = pass.Image(fields.NameTag, TopLeft(left, 174, width, width / 4));
        nameTag.Title(fields.Name, Left(42, 0, 426, 96), HorizontalAlign.Left).Sized(64).WithoutMarkup();

        var level = pass.Group(TopLeft(left, 348, width, 156));
        level.Shield(fields.Level, Left(6, 0, 124, 156));
        // The bar is 422 units long and starts at 160 in the group, 30 units after the shield.
        var progress = level.Bar(BarColor.Cyan, fields.LevelRate, Right(30, 0, width - 190, 38));
        progress.Image(ScreenIcon.Experience, Right(-30, 0, 78, 78));
        // Lies over the bar's area and starts hidden; View keeps the object to be able to show it.
        View.LevelMaxedText = level
            .Title("PlayerProfile_TopLevel", Right(0, 0, width - 156, 140), HorizontalAlign.Left)
            .Wrapped()
            .Tinted(ScreenColors.Gold)
            .Hidden()
            .Object;

        pass.Well(BottomLeft(left, 36, width, 96))
            .Value(fields.ScoreMultiplier, Center(0, 0, width - 36, 60), HorizontalAlign.Center)
            .Tinted(ScreenColors.Gold);
    }
}
