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
    private const float PlateWidth = 492;
    private const float PlateHeight = 216;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var stage = Desk();
        View.goAnim = ScoreRays(stage, Center(0, 820, 1700, 1700)).Object;
        stage.Ribbon("MainMenu_FieldTrainingTitle1", Center(0, 1122, 744, 120)).ShownBy(fields.GameModeComponent).Popping();
        Agent(stage, fields, Left(36, 846, 348, 348), plateWidth: 420);
        Score(stage.Group(Right(0, 850, 624, 340)).ShownBy(fields.ScoreComponent), fields);
        ScoreParts(stage.Group(Center(0, 456, Places.ColumnWidth, 276)).Rising(delay: 0.15f), fields);
        Leagues(stage.Group(Center(0, 186, Places.ColumnWidth, PlateHeight)).ShownBy(fields.PromotionComponents).Rising(), fields);
        Ranking(stage.Group(Center(0, -246, Places.ColumnWidth, 600)).ShownBy(fields.PromotionComponents).Rising(delay: 0.15f), fields);
        var notice = stage.Panel(Center(0, -100, 912, 480)).ShownBy(fields.WarmUpNotice).Hidden().Rising();
        notice.Image(ScreenIcon.Agency, Top(0, -90, 180, 180));
        notice.Value("Results_WarmUp", Center(0, -30, 816, 288), HorizontalAlign.Center).Sized(64).Wrapped();
        View.Container = RewardRow(stage, fields, Model(view => view.ItemList), Center(0, -678, Places.ColumnWidth, RewardRowHeight));

        var buttons = Buttons(stage, fields);
        buttons.Button(ButtonColor.Blue, "Button_Again", fields.OnRestart, Left(0, Places.StageButton.Position.Y, 456, 160));
        buttons.Button(ButtonColor.Gold, "Button_Continue", fields.OnContinue, Places.StageButton).Named("ButtonMainMenu");
    }

    /// <summary>Blue rays fade in at once; the gold rays of a record wait until the score has been counted.</summary>
    private static Widget ScoreRays(Widget stage, Placement place)
    {
        var rays = stage.Group(place);
        var controller = new AnimatorController { Name = "ScoreRays" };
        var layer = new AnimatorLayer();
        var idle = layer.State("Idle", clip: null);
        AddState(GUIResultsEndless.StandardScoreTrigger, ScreenColors.Line.Fade(0.4f), start: 0.1f);
        AddState(GUIResultsEndless.BestScoreTrigger, ScreenColors.Gold, start: 1.3f);
        controller.Layers.Add(layer);
        rays.Add<Animator>().Controller = controller;
        return rays;

        void AddState(string trigger, Color color, float start)
        {
            var end = start + 0.3f;
            rays.Rays(color, rays.Area).Dimmed(0).Named(trigger);
            var fadeIn = WidgetTracks.Opacity(trigger, Curve.Linear((0, 0), (start, 0), (end, 1)));
            var clip = new AnimationClip
            {
                Name = trigger,
                Length = end,
                Tracks = { fadeIn },
            };
            controller.Parameters.Add(new(trigger, ParameterKind.Trigger));
            idle.To(layer.State(trigger, clip), fade: 0, new Condition(trigger, Comparison.Set));
        }
    }

    private void Score(Widget area, ResultsEndlessFields fields)
    {
        area.Headline(fields.ScoreValue, Top(0, 0, area.Width, 200)).Sized(160).Tinted(ScreenColors.Gold).Popping();
        var best = area.Group(Bottom(0, 0, area.Width, 120)).ShownBy(fields.BestScore);
        best.Outlined(LabelText.Localized(fields.BestScore), Top(0, 0, area.Width, 66)).Sized(54).Rising();
        var record = best.Group(Top(0, 84, 420, 84)).Sounding(GameSound.Reward);
        record.Confetti(Center(0, 120, 100, 100));
        record.Plate(ScreenColors.Ink9.Fade(0.85f), record.Area).Tilted(4).Entering(0.16f);
        record.Stamp("Stamp_Record", ScreenColors.Good, record.Area).Tilted(4);
        View.HighScoreText = record.Object;
    }

    private static void ScoreParts(Widget area, ResultsEndlessFields fields)
    {
        Part(-1, "ResultsEndless_Action", fields.ActionScoreValue, fields.ActionScoreExtraValue).ShownBy(fields.ActionScoreComponent);
        Part(0, "ResultsEndless_Distance", fields.DistanceScoreValue, fields.DistanceScoreExtraValue)
            .ShownBy(fields.DistanceScoreComponent);
        Part(1, "ResultsEndless_Base", fields.BaseScoreValue, fields.BaseScoreExtraValue).ShownBy(fields.BaseScoreComponent);
        area.Plate(ScreenColors.Ink6, Bottom(0, 0, area.Width, 72))
            .Outlined(fields.ScoreMultiplier, Center(0, 0, area.Width - 48, 60))
            .Tinted(ScreenColors.Gold);

        Widget Part(int column, string title, DataField value, DataField extra)
        {
            var part = area.Row(Top(column * 360, 0, 336, 180));
            part.Small(title, Top(0, 8, 300, 52), HorizontalAlign.Center).Sized(42).UpperCase();
            part.Title(value, Top(0, 52, 300, 72));
            part.Value(extra, Bottom(0, 8, 300, 52), HorizontalAlign.Center).Tinted(ScreenColors.Good);
            return part;
        }
    }

    private static void Leagues(Widget area, ResultsEndlessFields fields)
    {
        var leagues = area.Group(area.Area).ShownBy(fields.LeaguesComponent);
        var pair = leagues.Group(area.Area).ShownBy(fields.HasMoreLeague).Hidden();
        OwnLeague(pair, Left(0, 0, PlateWidth, PlateHeight));
        pair.Image(ScreenIcon.Next, Center(0, 0, 60, 60)).Tinted(ScreenColors.Gold);
        var next = pair.LeaguePlate(
            fields.PromotionLeagueIcon,
            fields.PromotionLeagueName,
            fields.PromotionLeagueDescription,
            Right(0, 0, PlateWidth, PlateHeight)
        );
        TickBox(next, fields.PromotionSecure, fields.PromotionNotSecure);

        var top = leagues.Group(area.Area).ShownBy(fields.NoMoreLeague).Hidden();
        OwnLeague(top, Center(0, 0, 620, PlateHeight));
        foreach (var side in (int[])[-1, 1])
            top.Image(ScreenIcon.Trophy, Center(side * 420, 0, 144, 144)).Tilted(side * -10);

        void OwnLeague(Widget parent, Placement place) =>
            TickBox(
                parent.LeaguePlate(fields.YourLeagueIcon, fields.YourLeagueName, fields.YourLeagueDescription, place),
                fields.YourLeagueSecure,
                fields.YourLeagueNotSecure
            );
    }

    private static void TickBox(Widget plate, DataField reached, DataField missed)
    {
        var place = BottomLeft(116, 14, 60, 60);
        plate.Sprite(ScreenSprite.TickBox, place).ShownBy(missed).Hidden();
        var ticked = plate.Sprite(ScreenSprite.TickBox, place).ShownBy(reached).Hidden();
        ticked.Sprite(ScreenSprite.TickMark, Center(2, 6, 66, 66)).Popping(delay: 0.2f);
    }

    private void Ranking(Widget area, ResultsEndlessFields fields)
    {
        area.SectionHeader("Menu_Ranking", ScreenColors.Ink6, Top(0, 0, area.Width, 96), fields.EndsInTime);
        for (var row = 0; row < 3; row++)
            area.Well(Top(0, 126 + row * 150, area.Width - 12, 120)).Dimmed();
        var list = area.VerticalList(Model(view => view.UserList), Bottom(0, 0, area.Width, 492), gap: 18, endSpace: 0);
        list.Entry(area.Width, 132, (entry, row) => entry.Group(entry.Area).Rising().LeaderboardRow(row));
        View.ScrollList = list.Scroll;
    }
}
