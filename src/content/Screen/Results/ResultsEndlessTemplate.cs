/*
 * Builds the template for the GUIResultsEndless view. Build lays out the stage and passes areas of
 * it to helpers for the rays, score, score parts, ranking and leagues. Widgets are bound to data
 * fields for their text, and ShownBy ties their visibility to a field, so one template covers the
 * different outcomes. Along the way, the code stores the objects that the view needs in View's
 * members, such as goAnim, Container, HighScoreText and ScrollList.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.Content.Agents.Animators;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Results;

internal sealed class ResultsEndlessTemplate : ResultsTemplateBase<GUIResultsEndless>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var stage = Desk();
        // The rays are added before the other stage widgets so that they lie behind them. The
        // stored object is the one that carries the Animator.
        View.goAnim = ScoreRays(stage, Center(0, 820, 1700, 1700)).Object;
        stage.Ribbon("MainMenu_FieldTrainingTitle1", Center(0, 1122, 744, 120)).ShownBy(fields.GameModeComponent).Popping();
        Agent(stage, fields, Left(36, 846, 348, 348), plateWidth: 420);
        Score(stage.Group(Right(0, 850, 624, 340)).ShownBy(fields.ScoreComponent), fields);
        ScoreParts(stage.Plate(ScreenColors.Ink8, Center(0, 496, Places.ColumnWidth, 204)).Rising(delay: 0.15f), fields);
        Standing(stage.Panel(Center(0, 0, Places.ColumnWidth, 732)).ShownBy(fields.PromotionComponents).Rising(), fields);
        // The notice spans -340 to 140 on the stage, within the ranking panel's -366 to 366. The
        // two would cover each other if their fields showed both at once.
        var notice = stage.Panel(Center(0, -100, 912, 480)).ShownBy(fields.WarmUpNotice).Hidden().Rising();
        notice.Image(ScreenIcon.Agency, Top(0, -90, 180, 180));
        notice.Value("Results_WarmUp", Center(0, -30, 816, 288), HorizontalAlign.Center).Sized(64).Wrapped();
        var rewards = stage.Group(Center(0, -612, Places.ColumnWidth, 340));
        View.Container = RewardRow(rewards, fields, Model(view => view.ItemList), cardScale: 0.75f);
        // The negative offset lets this line hang out of the group, from 48 units below its lower
        // edge to 8 above it.
        rewards
            .Group(Bottom(0, -48, rewards.Width, 56))
            .ShownBy(fields.SuitcaseNote)
            .Hidden()
            .IconLine(ScreenIcon.Suitcase, "Results_Suitcase", Center(0, 0, 900, 56))
            .Sized(38);

        var buttons = Buttons(stage, fields);
        // StageButton is centred vertically, so its Position.Y is the plain offset of -1098 and
        // can be passed on as y. With a top or bottom anchor it would also contain half the
        // height.
        var footY = Places.StageButton.Position.Y;
        buttons.Button(ButtonColor.Gold, "Button_Again", fields.OnRestart, Left(0, footY, 576, 160), ScreenIcon.Again);
        buttons.Button(ButtonColor.Blue, "Button_Continue", fields.OnContinue, Right(0, footY, 456, 160)).Named("ButtonMainMenu");
    }

    /// <summary>Blue rays fade in at once; the gold rays of a record wait until the score has been counted.</summary>
    private static Widget ScoreRays(Widget stage, Placement place)
    {
        var rays = stage.Group(place);
        var controller = new AnimatorController { Name = "ScoreRays" };
        var layer = new AnimatorLayer();
        // Idle has no clip and both sets of rays start at opacity 0, so none are visible until a
        // trigger is set.
        var idle = layer.State("Idle", clip: null);
        AddState(GUIResultsEndless.StandardScoreTrigger, ScreenColors.Line.Fade(0.4f), start: 0.1f);
        AddState(GUIResultsEndless.BestScoreTrigger, ScreenColors.Gold, start: 1.3f);
        controller.Layers.Add(layer);
        rays.Add<Animator>().Controller = controller;
        return rays;

        void AddState(string trigger, Color color, float start)
        {
            var end = start + 0.3f;
            // The child gets the trigger's name, which is also what the opacity track is given.
            // The two must stay equal for the track to reach these rays.
            rays.Rays(color, rays.Area).Dimmed(0).Named(trigger);
            // Opacity stays 0 until start and then rises evenly over 0.3. For a record, it begins
            // at 1.3, is half at 1.45 and is full at 1.6.
            var fadeIn = WidgetTracks.Opacity(trigger, Curve.Linear((0, 0), (start, 0), (end, 1)));
            var clip = new AnimationClip
            {
                Name = trigger,
                Length = end,
                Tracks = { fadeIn },
            };
            controller.Parameters.Add(new(trigger, ParameterKind.Trigger));
            // Transitions lead only out of Idle and none lead back, so after one trigger the other
            // has no state change to cause.
            idle.To(layer.State(trigger, clip), fade: 0, new Condition(trigger, Comparison.Set));
        }
    }

    private void Score(Widget area, ResultsEndlessFields fields)
    {
        area.Headline(fields.ScoreValue, Top(0, 0, area.Width, 200)).Sized(160).Tinted(ScreenColors.Gold).Popping();
        var best = area.Group(Bottom(0, 0, area.Width, 120)).ShownBy(fields.BestScore);
        best.Outlined(LabelText.Localized(fields.BestScore), Top(0, 0, area.Width, 66)).Sized(54).Rising();
        // The stamp starts 84 units down in a group 120 high and so reaches 48 below the score
        // area, to 632 on the stage. The score parts begin at 598, which leaves 34 units between
        // them.
        var record = best.Group(Top(0, 84, 420, 84)).Sounding(GameSound.Reward);
        record.Confetti(Center(0, 120, 100, 100));
        record.Plate(ScreenColors.Ink9.Fade(0.85f), record.Area).Tilted(4).Entering(0.16f);
        record.Stamp("Stamp_Record", ScreenColors.Good, record.Area).Tilted(4);
        // The view gets the whole group, so that switching it affects the stamp, plate, confetti
        // and sound together.
        View.HighScoreText = record.Object;
    }

    /// <summary>The parts of the score and its multiplier, in small text.</summary>
    private static void ScoreParts(Widget area, ResultsEndlessFields fields)
    {
        const float margin = 24;
        // For an area 1056 wide, each of the three columns is (1056 - 48) / 3 = 336 wide, and they
        // start at 24, 360 and 696.
        var width = (area.Width - 2 * margin) / 3;
        Part(0, "ResultsEndless_Action", fields.ActionScoreValue, fields.ActionScoreExtraValue).ShownBy(fields.ActionScoreComponent);
        Part(1, "ResultsEndless_Distance", fields.DistanceScoreValue, fields.DistanceScoreExtraValue)
            .ShownBy(fields.DistanceScoreComponent);
        Part(2, "ResultsEndless_Base", fields.BaseScoreValue, fields.BaseScoreExtraValue).ShownBy(fields.BaseScoreComponent);
        area.Small(fields.ScoreMultiplier, Bottom(0, 12, area.Width - 2 * margin, 44), HorizontalAlign.Center);

        Widget Part(int column, string title, DataField value, DataField extra)
        {
            // A part ends at 12 + 136 = 148, exactly where the multiplier line begins in an area
            // 204 high: 204 - 12 - 44.
            var part = area.Group(TopLeft(margin + column * width, 12, width, 136));
            part.Small(title, Top(0, 0, width, 44), HorizontalAlign.Center);
            part.Value(value, Center(0, 2, width, 52), HorizontalAlign.Center);
            part.Small(extra, Bottom(0, 0, width, 44), HorizontalAlign.Center).Tinted(ScreenColors.Good);
            return part;
        }
    }

    /// <summary>The ranking around the player, and the targets for staying in the league and for moving up.</summary>
    private void Standing(Widget panel, ResultsEndlessFields fields)
    {
        const float margin = 24;
        var width = panel.Width - 2 * margin;
        panel.Title("Menu_Ranking", TopLeft(margin + 12, margin, 560, 72), HorizontalAlign.Left).UpperCase();
        panel.Countdown(fields.EndsInTime, TopRight(84, margin + 6, 330, 60), HorizontalAlign.Right);
        // The step of 144 matches the list below, whose entries are 132 high with a gap of 12.
        // Change them together, or the wells drift away from the rows.
        for (var row = 0; row < 3; row++)
            panel.Well(Top(0, 126 + row * 144, width - 12, 120)).Dimmed();
        var list = panel.VerticalList(Model(view => view.UserList), Top(0, 108, width, 444), gap: 12, endSpace: 0);
        // The animation sits on an inner group of the same size, which leaves the entry itself to
        // the list.
        list.Entry(width, 132, (entry, row) => entry.Group(entry.Area).Rising().LeaderboardRow(row));
        View.ScrollList = list.Scroll;
        Leagues(panel.Group(Bottom(0, margin, width, 132)).ShownBy(fields.LeaguesComponent), fields);
        // The pill hangs from 72 units below the panel's edge to 12 above it. Its lower end at
        // -438 is just 4 units above the rewards group.
        var promotion = panel.Sprite(ScreenSprite.Pill, Bottom(0, -72, width - 48, 84)).ShownBy(fields.PromotionSecure).Hidden();
        promotion.Entering(0.16f, scale: 1.3f, delay: 0.3f);
        promotion.IconLine(ScreenIcon.Trophy, "ResultsEndless_MovingUp", Inset(24, 6)).Tinted(ScreenColors.Good);
    }

    private static void Leagues(Widget area, ResultsEndlessFields fields)
    {
        const float width = 460;
        // Two fields choose between two layouts: a pair with the next league, or the player's own
        // league alone. Both start hidden.
        var pair = area.Group(area.Area).ShownBy(fields.HasMoreLeague).Hidden();
        OwnLeague(pair, Left(0, 0, width, area.Height));
        // Two lines of 460 in an area 1008 wide leave 88 units in the middle, so the 48 wide icon
        // has 20 on either side.
        pair.Image(ScreenIcon.Next, Center(0, 0, 48, 48)).Tinted(ScreenColors.Gold);
        var next = pair.LeagueLine(
            fields.PromotionLeagueIcon,
            fields.PromotionLeagueName,
            fields.PromotionLeagueDescription,
            Right(0, 0, width, area.Height)
        );
        Tick(next, fields.PromotionSecure, fields.PromotionNotSecure);

        var top = area.Group(area.Area).ShownBy(fields.NoMoreLeague).Hidden();
        OwnLeague(top, Center(0, 0, 500, area.Height));
        // The sign mirrors both position and tilt: -1 gives x = -360 and a tilt of 10, and 1 gives
        // x = 360 and a tilt of -10.
        foreach (var side in (int[])[-1, 1])
            top.Image(ScreenIcon.Trophy, Center(side * 360, 0, 120, 120)).Tilted(side * -10);

        // Both layouts need the player's league, so it is built once in each with the same fields,
        // and only the place differs.
        void OwnLeague(Widget parent, Placement place) =>
            Tick(
                parent.LeagueLine(fields.YourLeagueIcon, fields.YourLeagueName, fields.YourLeagueDescription, place),
                fields.YourLeagueSecure,
                fields.YourLeagueNotSecure
            );
    }

    /// <summary>A ticked box for a target that is reached, and an open one for a target that is not.</summary>
    private static void Tick(Widget league, DataField reached, DataField open)
    {
        Box(open);
        // The tick is a child of the box for a reached target, so it appears and disappears with
        // that box. Both boxes share one rectangle.
        Box(reached).Sprite(ScreenSprite.TickMark, Center(2, 6, 60, 60)).Popping(delay: 0.2f);

        Widget Box(DataField shownBy) => league.Sprite(ScreenSprite.TickBox, BottomLeft(60, 2, 54, 54)).ShownBy(shownBy).Hidden();
    }
}
