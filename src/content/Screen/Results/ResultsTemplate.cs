/*
 * Builds the widget tree of the results screen and binds its texts, pictures, visibility and
 * buttons to the fields of GUIResults. Build lays out the desk, the rays, the case file and the
 * buttons in turn. The private helpers each add one composite piece to the parent they are given,
 * while the agent, the reward row and the button group come from the base class. Hidden pieces are
 * built too, and appear once their bound field shows them.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Results;

internal sealed class ResultsTemplate : ResultsTemplateBase<GUIResults>
{
    /// <summary>
    /// Desk needs the picture that the base class fetches in AddTo, so it can't be called earlier,
    /// for instance from a constructor.
    /// </summary>
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var stage = Desk();
        (View.VictorySound, View.DefeatSound) = (stage.Sound(GameSound.Victory), stage.Sound(GameSound.Defeat));
        var halo = Center(0, 700, 1500, 1500);
        stage.Rays(ScreenColors.Line.Fade(0.4f), halo).Entering(0.4f, scale: 0.3f);
        // Bound to the same field as the left gold star, so earning that star also lights up these
        // rays. They share the halo placement with the faint rays and cover them exactly.
        stage.Rays(ScreenColors.Gold, halo).ShownBy(fields.Episode_Star1).Hidden().Entering(0.4f, scale: 0.3f);
        var file = CaseFile(stage, Center(0, -150, 1008, 1290));
        Agent(stage, fields, Center(0, 715, 420, 420), plateWidth: 540);
        stage.Ribbon(fields.Episode_Title, Center(0, 1070, 840, 186)).Popping().Get<TextLabel>().Wraps = true;

        // The objective is above the score, because it tells what the score counts.
        var objective = file.Well(Top(0, 78, 912, 132));
        objective.Image(fields.Episode_ObjectivesIcon, Left(30, 0, 102, 102));
        objective.Body(fields.Episode_ObjectivesDescription, Center(0, 0, 624, 124)).Sized(48);
        file.Headline(fields.CollectedPoints, Top(0, 228, 900, 200)).Sized(160).Tinted(ScreenColors.Gold).Popping();
        // The heights on the 1290 high panel interlock: objective 78 to 210, points 228 to 428,
        // stars 444 to 900, rewards 948 to 1236. Growing one means moving its neighbours.
        View.Container = RewardRow(file.Well(Bottom(0, 54, 912, 288)), fields, Model(view => view.ItemList), Places.SmallCard);

        var stars = file.Group(Top(0, 444, 912, 456)).ShownBy(fields.Episode_StarsComponent).Rising();
        Star(stars, fields.Episode_Star1, fields.Episode_Objective1, side: -1, pitch: 1);
        Star(stars, fields.Episode_Star2, fields.Episode_Objective2, side: 0, pitch: 1.25f);
        Star(stars, fields.Episode_Star3, fields.Episode_Objective3, side: 1, pitch: 1.5f);
        stars.Confetti(Center(0, 60, 100, 100)).ShownBy(fields.Episode_Star3).Hidden();

        var buttons = Buttons(stage, fields);
        var footY = Places.StageButton.Position.Y;
        buttons.SquareButton(ScreenIcon.Missions, fields.OnContinue, Left(24, footY, 164, 164));
        // This group and the again group both put their large button at Places.StageButton, so
        // only one of them may be shown at a time. This one starts visible and the other hidden.
        var next = buttons.Group(buttons.Area).ShownBy(fields.NextButtons);
        AddSmallAgainButton(next, fields, Left(236, footY, 164, 164));
        AddCost(next.Button(ButtonColor.Gold, "Button_Next", fields.OnNext, Places.StageButton), fields, fields.NextEnergy);
        var again = buttons.Group(buttons.Area).ShownBy(fields.AgainButton).Hidden();
        AddCost(
            again.Button(ButtonColor.Gold, "Button_Again", fields.OnRestart, Places.StageButton, ScreenIcon.Again),
            fields,
            fields.AgainEnergy
        );
    }

    private static void AddSmallAgainButton(Widget buttons, ResultsFields fields, Placement place)
    {
        var content = buttons.SquareButton(ScreenIcon.Again, fields.OnRestart, place).ButtonContent;
        // Shrinks and lifts the first child of the content, to make room for the cost plate at the
        // bottom.
        content.Child(0).Scaled(0.8f).Rect.AnchoredPosition = new(0, 24);
        var cost = content.Plate(ScreenColors.Ink9.Fade(0.6f), Bottom(0, 14, 112, 50));
        cost.Image(fields.EnergyIcon, Left(14, 0, 44, 44));
        cost.Value(fields.AgainEnergy, Right(14, 0, 40, 44), HorizontalAlign.Center).Sized(40);
    }

    /// <summary>Shows the cost beside the label of a button that starts a run.</summary>
    private static void AddCost(Widget button, ResultsFields fields, DataField energy)
    {
        // Pulls in the right edge of the label, which must be the first child, by 166. The change
        // is relative, so a second call for the same button would narrow the label again.
        button.ButtonContent.Child(0).Rect.OffsetMax -= new Vector2(166, 0);
        button.EnergyCost(fields.EnergyIcon, energy);
    }

    /// <summary>A panel on loose sheets of paper.</summary>
    private static Widget CaseFile(Widget stage, Placement place)
    {
        var file = stage.Group(place).Rising();
        // The sheets are 12 smaller than the panel, yet their corners show because they are
        // tilted. At 1008 by 1290, a tilt of 3 degrees brings a corner about 531 from the middle,
        // past the panel's edge at 504.
        file.Sprite(ScreenSprite.Paper, Center(0, 0, file.Width - 12, file.Height - 12)).Tinted(Color.Hex("F2C27A")).Tilted(3);
        file.Sprite(ScreenSprite.Paper, Center(0, 0, file.Width - 12, file.Height - 12)).Tilted(-1.8f);
        var panel = file.Panel(file.Area);
        panel.Sprite(ScreenSprite.Clip, TopLeft(66, -44, 53, 130)).Tilted(-8);
        return panel;
    }

    /// <summary>An empty star with its target, and the gold star that lands on it.</summary>
    /// <param name="side">-1 for the left star, 0 for the middle one, 1 for the right one.</param>
    private static void Star(Widget stars, DataField earned, DataField target, int side, float pitch)
    {
        var size = side == 0 ? 300 : 240;
        // The side stars span 180 to 420 from the middle and the large one reaches 150, which
        // leaves gaps of 30.
        var goal = stars.Group(Center(side * 300, side == 0 ? 66 : -12, size, size));
        goal.Sprite(ScreenSprite.Pill, Bottom(0, -90, 204, 78)).Outlined(target, Center(0, 0, 180, 60)).Sized(48);
        // Only the socket is tilted, 12 degrees one way or the other, so the target text on the
        // goal stays level. The gold star sits inside the socket and takes over its tilt.
        var socket = goal.Group(goal.Area).Tilted(side * -12);
        socket.Image(ScreenIllustration.EmptyStar, socket.Area);
        var gold = socket.Group(socket.Area).ShownBy(earned).Hidden().Sounding(GameSound.Coin, pitch);
        gold.Rays(ScreenColors.Gold, Center(0, 0, size * 1.9f, size * 1.9f)).Entering(0.3f, scale: 0.3f, delay: 0.12f);
        gold.Image(ScreenIllustration.Star, gold.Area).Entering(0.3f, offset: new(0, 90), scale: 2.6f, overshoots: true);
        var burst = new AnimationClip { Name = "StarBurst", Length = 0.9f };
        gold.Sparkles(burst, count: 8, reach: size, delay: 0.1f);
        gold.Playing(burst);
    }
}
