/*
 * Builds the ranking page: a fixed panel about the event at the top, and below it a list that
 * mixes player rows, a podium with rewards, and the league's emblem. Build registers these three
 * kinds of entry and passes the page's fields to those parts that don't read their own row. The
 * podium is itself a horizontal list with its own model. The constants tie the heights together,
 * because the league's panel reaches behind the podium.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Ranking;

internal sealed class EndlessRankingTemplate : ViewTemplate<GUIEndlessRanking>
{
    private const float PodiumHeight = 420;
    /// <summary>
    /// The lower edge of the event panel; the list starts one EntryGap below it, at 609.
    /// </summary>
    private const float HeadBottom = 627;
    private const float EntryGap = 18;

    /// <summary>The step colour of each reward: gold, silver, bronze and plain.</summary>
    private static readonly string[] StepColors = ["FFC226", "CCEAFF", "F5925A", "7F9CF0"];

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Menu_Ranking", fields.OnBack);
        page.SquareButton(ScreenIcon.Info, fields.OnInfo, Places.PageAction);
        // Player rows read their row of UserList. The podium and the league ignore it and use
        // Rewards and the page's fields instead, so their rows in the model mainly hold a place.
        View.PlayerScrollList = page.PageList(Model(view => view.UserList), top: HeadBottom - EntryGap, EntryGap)
            .Entry(Places.ColumnWidth, 132, (entry, row) => entry.LeaderboardRow(row))
            .Entry(Places.ColumnWidth, PodiumHeight, (entry, _) => AddPodium(entry))
            .Entry(Places.ColumnWidth, 600, (entry, _) => AddLeague(entry, fields))
            .Scroll;
        AddEvent(page.Panel(Places.PageRows(top: 891, HeadBottom)), fields);
        AddEmptyNote(page.Panel(Places.PageRows(top: -650, bottom: -914)).ShownBy(fields.NoPlayers).Hidden());
    }

    private static void AddEmptyNote(Widget panel)
    {
        panel.Image(ScreenIllustration.Clipboard, Left(54, 0, 216, 216));
        panel.Title("Leaderboard_Empty", TopRight(48, 24, 660, 72), HorizontalAlign.Left);
        panel.Body("Leaderboard_EmptyHint", TopRight(48, 102, 660, 144), HorizontalAlign.Left).Wrapped(VerticalAlign.Top);
    }

    /// <summary>Repeats the league's emblem, because the list opens scrolled to the player's row.</summary>
    private static void AddEvent(Widget panel, EndlessRankingFields fields)
    {
        const float left = 336;
        panel.Photo(fields.EnvironmentSprite, Left(42, 0, 256, 192));
        panel.Title(fields.EnvironmentName, TopLeft(left, 24, 516, 72), HorizontalAlign.Left).UpperCase();
        panel.Image(ScreenIcon.Clock, BottomLeft(left, 64, 60, 60));
        panel
            .Outlined(fields.EventTimerValue, BottomLeft(left + 78, 22, 438, 144), HorizontalAlign.Left)
            .Sized(48)
            .Wrapped()
            .Tinted(ScreenColors.Gold);
        panel.Image(fields.LeagueIcon, Right(30, -6, 168, 168));
    }

    private static void AddLeague(Widget entry, EndlessRankingFields fields)
    {
        // The panel also lies behind the next entry, the podium.
        entry.Panel(Top(0, 0, entry.Width, entry.Height + EntryGap + PodiumHeight));
        // The panel is 600 + 18 + 420 = 1038 units high. This works while the podium directly
        // follows this entry and uses the same gap and height.
        var emblem = entry.Group(Top(0, 60, 330, 330));
        emblem.Rays(ScreenColors.Gold, Center(0, 0, 640, 640));
        emblem.Image(ScreenIllustration.Laurels, Center(0, -18, 600, 400));
        emblem.Image(fields.LeagueIcon, Center(0, 6, 300, 300));
        entry.Headline(fields.LeagueName, Bottom(0, 60, 960, 102)).Sized(84);
        entry.Outlined(fields.ScoreRange, Bottom(0, 0, 960, 60)).Tinted(ScreenColors.Gold);
    }

    private static void AddPodium(Widget entry)
    {
        var podium = entry.HorizontalList(Model(view => view.Rewards), entry.Area, gap: 12);
        // Each colour registers one kind of step, with heights of 216, 188, 160 and 132, so the
        // order of StepColors also sets the order of the heights.
        foreach (var (index, color) in StepColors.Index())
            podium.Entry(240, PodiumHeight, (step, row) => AddStep(step, row, height: 216 - 28 * index, Color.Hex(color)));
    }

    private static void AddStep(Widget step, EndlessRankingRewards row, float height, Color color)
    {
        var block = step.Sprite(ScreenSprite.Podium, Bottom(0, 36, step.Width, height)).Tinted(color);
        block.Title(row.PlacementRequirement, Center(0, -24, step.Width - 30, 66)).Sized(48);
        // The icon ends height + 84 + 114 above the entry's bottom. For the highest step that is
        // 414 of 420 units, so steps can grow by no more than 6 unless PodiumHeight grows too.
        step.Image(row.Icon, Bottom(0, height + 84, 114, 114));
        step.Title(row.Amount, Bottom(0, height + 30, step.Width - 24, 66));
    }
}
