/*
 * Builds the agency page: the agent in 3D, the event panel, the play button, corner buttons for
 * tasks, missions and ranking, and a block for the agency war. The event panel and the play button
 * each sit in a group as large as the page, because the opening clip moves and fades these groups
 * by their names, File and Play. The view receives the groups and the clip players to drive them
 * at run time, while bound fields decide which blocks are visible.
 */
using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.Content.Screen.Agents;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class AgencyTemplate : ViewTemplate<GUIAgency>
{
    private const float FeetY = -180;
    private const float CornerTop = 180;
    private const float CornerButtonSize = 164;

    /// <summary>The left edge and the width of the labels in the event panel.</summary>
    private const float TextLeft = 396;
    private const float TextWidth = 426;

    /// <summary>
    /// Spans -684 to -372 from the page's centre. The top of the play button is at -816 + 106 =
    /// -710, which leaves 26 between them.
    /// </summary>
    private static Placement FilePlace => Center(0, -528, Places.ColumnWidth, 312);
    private static Placement PlayPlace => Center(0, -816, 720, 212);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var events = Row(view => view.Events);
        var page = Page();
        // FeetDrop shifts the centre of the slot, so that FeetY states where the agent's feet
        // stand and not where the slot's middle is.
        page.Slot<Item3DSlot>(fields.Character3D, Center(0, FeetY + AgentStage.FeetDrop, AgentStage.Size, AgentStage.Size));

        var file = page.Group(page.Area).Named("File");
        AddWaitingNote(file, fields);
        AddEventFile(file, fields);
        var play = page.Group(page.Area).Named("Play");
        AddPlayButton(play, events.PlayButton);
        View.EndlessEventObjects = [file.Object, play.Object];
        View.goAnim = page.Playing(ShowClip()).Object;
        // Has to follow the Playing call, since the ClipPlayer is looked up on the page to which
        // that call gives the clip.
        View.MainAnimation = page.Object.Get<ClipPlayer>();

        AddTasksButton(page, fields, events.TasksButton);
        AddMissionsButton(page, events.MissionsButton);
        AddRankingButton(page, events.LeaderboardButton);
        AddAgencyWarBlock(page);
    }

    /// <summary>Adds the countdown to the next event. It replaces the event panel while no event is running.</summary>
    private static void AddWaitingNote(Widget parent, AgencyFields fields)
    {
        var note = parent.Panel(FilePlace).ShownBy(fields.NextEventTimeValue).Hidden();
        note.Image(ScreenIllustration.Stopwatch, Left(48, 0, 216, 216));
        note.Title("MainMenu_FieldTrainingWaiting", TopLeft(312, 42, 660, 140), HorizontalAlign.Left).Wrapped();
        note.Headline(fields.NextEventTimeValue, BottomLeft(312, 36, 660, 92), HorizontalAlign.Left).Sized(72).Tinted(ScreenColors.Gold);
    }

    private static void AddEventFile(Widget parent, AgencyFields fields)
    {
        // Takes the same place as the waiting note. Both start hidden and depend on different
        // fields, so the view has to show only one of them at a time.
        var file = parent.Panel(FilePlace).ShownBy(fields.EnvironmentComponent).Hidden();
        file.Photo(fields.EnvironmentArt, Left(36, 0, 320, 240), fields.EnvironmentName);
        // The title may run 144 wider than the other labels: it ends 88 below the panel's top, and
        // the prize slot begins only at 312 - 26 - 187 = 99.
        file.Title("MainMenu_FieldTrainingTitle1", TopLeft(TextLeft, 22, TextWidth + 144, 66), HorizontalAlign.Left).UpperCase();
        file.Countdown(fields.EndsInTimeValue, TopLeft(TextLeft, 88, TextWidth, 92), progress: fields.EndsInProgress)
            .ShownBy(fields.EndsInTimeComponent);
        var rank = file.Well(BottomLeft(TextLeft, 26, TextWidth, 92));
        rank.Small("Agency_YourRank", Left(24, 0, 204, 52)).Sized(42);
        rank.Headline(fields.CurrentRank, Right(24, 0, 168, 84), HorizontalAlign.Right).Sized(66);

        var prize = file.ItemSlot(fields.RewardSlot, BottomRight(42, 26, 156, 187)).Hidden();
        prize.Image(ScreenIcon.Trophy, TopLeft(-36, -36, 108, 108)).InFrontOfSlots();
    }

    private static void AddPlayButton(Widget parent, EventField onPlay)
    {
        var button = parent.Button(ButtonColor.Gold, "Button_Play", onPlay, PlayPlace).Named("ButtonStart").Hidden();
        // The glow is added after the button's label and would be drawn over it; index 0 moves it
        // behind the button's other children.
        button.Glow(ScreenColors.Gold, button.Area).Shimmering(from: 0.9f, to: 0.35f, seconds: 1.8f).Rect.SiblingIndex = 0;
    }

    private void AddTasksButton(Widget page, AgencyFields fields, EventField onTasks)
    {
        var corner = page.Group(TopLeft(0, CornerTop, CornerButtonSize, CornerButtonSize));
        AddCornerLabel(corner, "Menu_Tasks");
        // The name is also the path of the wiggle track. Rotating the button instead of the corner
        // keeps the label still.
        corner.SquareButton(ScreenIcon.Tasks, onTasks, corner.Area).Named("sprTasksButton").BadgeSlot(fields.TasksBadge);

        // The wiggle is over after 0.7 of the clip's 2.4 seconds, so each loop ends with 1.7
        // seconds of rest.
        var wiggle = Curve.Smooth((0, 0), (0.1f, 9), (0.22f, -9), (0.34f, 7), (0.46f, -4), (0.58f, 0), (0.7f, 0));
        View.TaskAnimation = corner.Add<ClipPlayer>();
        View.TaskAnimation.Add(
            new()
            {
                Name = GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT,
                Length = 2.4f,
                Loops = true,
                Tracks = { ClipTrack.Rotation("sprTasksButton", new(), new(), wiggle) },
            }
        );
    }

    /// <summary>Adds the button that opens the missions below the tasks, larger and brighter than the other corner buttons.</summary>
    private static void AddMissionsButton(Widget page, EventField onMissions)
    {
        const float width = 180;
        // The offset (164 - 180) / 2 = -8 puts this wider button on the same axis as the tasks
        // button. It starts at 180 + 290 = 470, which is 18 below the end of the tasks label at
        // 180 + 176 + 96 = 452.
        var corner = page.Group(TopLeft((CornerButtonSize - width) / 2, CornerTop + 290, width, 172));
        var button = corner.Button(ButtonColor.Blue, LabelText.Literal(""), onMissions, corner.Area);
        button.Image(ScreenIcon.Missions, Center(0, 8, 144, 144));
        corner.Outlined("Button_Missions", Top(0, 184, 260, 96)).Sized(44).Wrapped(VerticalAlign.Top);
    }

    private static void AddRankingButton(Widget page, EventField onRanking)
    {
        var corner = page.Group(TopRight(0, CornerTop, CornerButtonSize, CornerButtonSize));
        AddCornerLabel(corner, "Menu_Ranking");
        corner.SquareButton(ScreenIcon.Ranking, onRanking, corner.Area);
    }

    /// <summary>
    /// Starts 12 below the button, which is 164 high, and with its width of 212 juts out by 24 on
    /// both sides.
    /// </summary>
    private static void AddCornerLabel(Widget corner, string text) =>
        corner.Outlined(text, Top(0, 176, 212, 96)).Sized(36).Wrapped(VerticalAlign.Top);

    private static void AddAgencyWarBlock(Widget page)
    {
        var fields = Row(view => view.AgencyWarFields);
        var block = page.Well(Center(0, 960, 600, 144)).ShownBy(fields.AgencyInfos).Hidden();
        block.Image(fields.AgencyIcon, Left(18, 0, 108, 108));
        block.Title(fields.AgencyName, TopLeft(144, 12, 312, 66), HorizontalAlign.Left);
        block.Small(fields.AgencyPlacement, BottomLeft(144, 18, 312, 44));
        block.SquareButton(ScreenIcon.Info, fields.AgencyMoreInfo, Right(18, 0, 112, 112));
    }

    /// <summary>Creates the clip in which the event panel and then the play button slide up into place.</summary>
    private static AnimationClip ShowClip()
    {
        const float rise = 0.22f;
        const float gap = 0.1f;
        // The panel moves from 0 to 0.22 seconds and the button from 0.1 to 0.32, which is the
        // clip's length. Each is opaque after half its rise. The height ends at 0 because the clip
        // moves the page-sized groups; the panel and the button keep their own places inside them.
        var clip = new AnimationClip { Name = GUIAnimationStrings.AGENCY_SHOW, Length = gap + rise };
        foreach (var (path, start) in (ReadOnlySpan<(string, float)>)[("File", 0), ("Play", gap)])
            clip.Tracks.AddRange(
                ClipTrack.Position(path, new(), Curve.Smooth((start, -90), (start + rise, 0)), new()),
                WidgetTracks.Opacity(path, Curve.Linear((start, 0), (start + rise / 2, 1)))
            );
        return clip;
    }
}
