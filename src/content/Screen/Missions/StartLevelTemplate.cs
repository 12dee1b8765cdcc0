/*
 * Builds the briefing before a level, which serves both episode levels and the endless event.
 * Build places the head, the globe's slot and the buttons for either case, and puts three
 * alternative panels on OrdersPlace: the orders, the endless event and the notice that no event is
 * running. Fields of the view decide which of them is visible; the endless panel and the notice
 * start hidden. The delays in AddEnvironment follow the turn of the globe from GlobeView.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Missions;

internal sealed class StartLevelTemplate : ViewTemplate<GUIStartLevel>
{
    private const float ButtonHeight = 212;

    /// <summary>
    /// Shared by the three alternative panels, so they cover each other exactly and a change moves
    /// all of them.
    /// </summary>
    private static Placement OrdersPlace => Places.PageRows(top: 48, bottom: -672);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page(onBack: fields.Episode_OnChangeLevel);
        AddHead(page.Group(Places.PageHead), fields);
        page.AgentStrip(fields.TopbarInfo);
        // This is only a slot; the globe itself is the object that GlobeView builds, so the slot
        // takes its size from there.
        View.Globe3D = page.Group(Center(-186, 390, GlobeView.Size, GlobeView.Size)).Named("Globe").Add<Globe3DSlot>();

        // The group covers the whole page, so its children keep page coordinates while one field
        // hides them together.
        var episode = page.Group(page.Area).ShownBy(fields.EpisodeComponents);
        // Nested groups combine their conditions: the environment shows only if the episode group
        // and its own field are both on.
        AddEnvironment(episode.Group(page.Area).ShownBy(fields.EnvironmentComponent), fields);
        AddOrders(episode.Panel(OrdersPlace), fields);
        AddEndless(page.Panel(OrdersPlace).ShownBy(fields.EndlessComponents).Hidden(), fields);
        var noEvent = page.Panel(OrdersPlace).ShownBy(fields.NoEventComponents).Hidden();
        noEvent.EmptyState(ScreenIllustration.Stopwatch, "MainMenu_FieldTrainingTitle1", "Endless_EventEnded", Center(0, 30, 912, 600));

        // Auto-run fills the left and play the right of this group, and both take their height
        // from ButtonHeight.
        var buttons = page.Group(Center(0, Places.PageButton.Position.Y, Places.ColumnWidth, ButtonHeight));
        AddAutoRunButton(buttons, fields);
        AddPlayButton(buttons, fields);
    }

    private static void AddHead(Widget head, StartLevelFields fields)
    {
        head.Title(fields.Title, Left(136, 0, 552, 136), HorizontalAlign.Left).Wrapped().UpperCase();
        var energy = head.Pill(fields.LevelEnergyIcon, fields.LevelEnergyValue, Right(0, 0, 336, 86))
            .ShownBy(fields.LevelEnergy)
            .Tappable(fields.OnLevelEnergy);
        // The refresh time lies on the pill itself, to the right, and stays hidden until it is
        // switched on.
        energy
            .Value(fields.EnergyRefreshTime, Right(22, 0, 232, 84), HorizontalAlign.Right)
            .Sized(38)
            .Wrapped()
            .Tinted(ScreenColors.Gold)
            .Hidden();
    }

    private static void AddEnvironment(Widget parent, StartLevelFields fields)
    {
        // The photo appears halfway through the globe's turn, at 0.45 s, and the car when the
        // globe stops, at 0.9 s.
        var photo = parent.Group(Center(276, 450, 448, 336)).Popping(delay: GlobeView.TurnSeconds / 2);
        photo.Photo(fields.EnvironmentIcon, photo.Area, fields.EnvironmentName, tilt: -4);
        parent.Image(fields.EnvironmentCarIcon, Center(372, 180, 216, 216)).Popping(delay: GlobeView.TurnSeconds);
        // The stamp overlaps the car's place, so NoCar should be shown only while there is no car
        // icon.
        var noCar = parent.Stamp("Briefing_NoCar", Color.Hex("FF8078"), Center(276, 182, 480, 174)).ShownBy(fields.NoCar).Hidden();
        // Child 0 is the stamp's text, which needs a smaller size and wrapping to fit the frame.
        noCar.Child(0).Sized(52).Wrapped();
    }

    /// <summary>
    /// Lays out the episode's orders from top to bottom: level and difficulty, the objective, the
    /// star goals beside the rewards, and a last line with the best score and the time left.
    /// </summary>
    private static void AddOrders(Widget panel, StartLevelFields fields)
    {
        panel.Title(fields.Episode_Level, TopLeft(48, 30, 360, 78), HorizontalAlign.Left).Tinted(ScreenColors.SecondText).UpperCase();
        panel.Stamp(fields.Episode_LevelDifficulty, ScreenColors.Gold, TopRight(60, -12, 582, 108)).Tilted(3);
        panel.Image(fields.Episode_ObjectivesIcon, TopLeft(42, 132, 132, 132));
        panel.Headline(fields.Episode_ObjectivesDescription, TopLeft(198, 122, 822, 152), HorizontalAlign.Left).Sized(72).Wrapped();

        // Each star is paired with the text of its goal, unlike the rows of the level selection,
        // which pass null.
        panel
            .Well(TopLeft(36, 288, 516, 292))
            .StarGoals(
                Center(0, 0, 492, 212),
                starSize: 150,
                (fields.Episode_Star1, fields.Episode_Objectives1),
                (fields.Episode_Star2, fields.Episode_Objectives2),
                (fields.Episode_Star3, fields.Episode_Objectives3)
            );
        var rewards = panel.Well(TopRight(36, 288, 450, 292));
        // The groups are 216 wide with margins of 6, which leaves 450 - 2 * 222 = 6 between them.
        // The tick follows the first star, since that star earns this reward.
        AddItem(
                rewards.Group(Left(6, 0, 216, 292)).ShownBy(fields.Episode_FirstRewardComponent),
                fields.Episode_FirstRewardSlot,
                "Briefing_FirstReward"
            )
            .ReceivedTick(fields.Episode_Star1);
        AddItem(
            rewards.Group(Right(6, 0, 216, 292)).ShownBy(fields.Episode_DropChanceComponent),
            fields.Episode_DropChanceSlot,
            "Briefing_DropChance"
        );

        var best = panel.Well(BottomLeft(36, 24, 312, 92));
        best.Image(ScreenIcon.Trophy, Left(18, 0, 60, 60));
        best.Value(fields.Episode_BestScore, Right(10, 0, 216, 88)).Wrapped();

        // Follows the same field as the endless panel's timer, so whichever panel is visible shows
        // the time left.
        var timer = panel.Well(BottomRight(36, 24, 654, 92)).ShownBy(fields.EndsInTime).Hidden();
        timer.Image(ScreenIcon.Clock, Left(18, 0, 60, 60));
        timer.Value(fields.EndsInTimeValue, Right(10, 0, 558, 88)).Wrapped().Tinted(ScreenColors.Gold);
    }

    /// <summary>Returns a group that covers the card.</summary>
    private static Widget AddItem(Widget parent, DataField item, string caption)
    {
        var place = Top(0, 26, 156, 187);
        parent.ItemSlot(item, place);
        parent.Small(caption, Bottom(0, 16, parent.Width, 52), HorizontalAlign.Center).Sized(42);
        // A new group on the item's place, added after the slot, so that a tick put into it lies
        // on top.
        return parent.Group(place);
    }

    /// <summary>
    /// Fills the panel of the endless event with its title, a button to the ranking and a timer
    /// that shows the time left both as a bar and as a countdown.
    /// </summary>
    private static void AddEndless(Widget panel, StartLevelFields fields)
    {
        panel.Headline("MainMenu_FieldTrainingTitle1", Top(0, 60, 912, 120)).Sized(84).UpperCase();
        panel.Body("MainMenu_FieldTrainingTitle2", Top(0, 186, 912, 110));
        panel.Button(ButtonColor.Blue, "Menu_Ranking", fields.FieldTraining_OnTopAgents, Top(0, 348, 560, 160), ScreenIcon.Ranking);

        var timer = panel.Well(Bottom(0, 24, 984, 92)).ShownBy(fields.EndsInTime).Hidden();
        timer.Bar(BarColor.Gold, fields.EndsInProgress, Left(30, 0, 582, 38));
        timer.Countdown(fields.EndsInTimeValue, Right(30, 0, 318, 60), HorizontalAlign.Right);
    }

    private static void AddAutoRunButton(Widget buttons, StartLevelFields fields)
    {
        var button = buttons.Button(ButtonColor.Blue, "Briefing_AutoRun", fields.OnAutoRun, Left(0, 0, 324, ButtonHeight)).Sized(40);
        var content = button.ButtonContent;
        // Child 0 is the label. It moves up by 54 to make room for the cost plate, which spans
        // from -66 to 14 around the button's centre.
        content.Child(0).Rect.AnchoredPosition = new(0, 54);
        // Two pairs of icon and value share the plate's 284 units: the auto-run energy takes 10 to
        // 182 and the level's energy cost 186 to 272. The plate starts hidden, while the label
        // stays raised either way.
        var cost = content.Plate(ScreenColors.Ink9.Fade(0.6f), Center(0, -26, 284, 80)).ShownBy(fields.AutoRunEnergy).Hidden();
        cost.Image(fields.AutoRunEnergyIcon, Left(10, 0, 68, 68));
        cost.Value(fields.AutoRunEnergyValue, Left(80, 0, 102, 64), HorizontalAlign.Center).Sized(46);
        cost.Image(fields.LevelEnergyCostIcon, Right(44, 0, 54, 54));
        cost.Value(fields.LevelEnergyCostValue, Right(12, 0, 36, 64), HorizontalAlign.Center).Sized(46);
    }

    private static void AddPlayButton(Widget buttons, StartLevelFields fields)
    {
        var button = buttons.Button(ButtonColor.Gold, "Button_Play", fields.OnPlay, Right(0, 0, 702, ButtonHeight)).Sized(88);
        // The label follows its own field, apart from the energy cost below, so either can be
        // hidden alone. The box of 588 by 170 keeps it inside the button of 702 by 212.
        button.ButtonContent.Child(0).ShownBy(fields.OnPlayText).Rect.SetSize(new(588, 170));
        button.EnergyCost(fields.LevelEnergyCostIcon, fields.LevelEnergyCostValue).ShownBy(fields.LevelEnergyCost);
        // The glow is added last but moved to index 0, as it would otherwise lie over the label
        // and the cost.
        button.Glow(ScreenColors.Gold, button.Area).Shimmering(from: 0.9f, to: 0.35f, seconds: 1.8f).Rect.SiblingIndex = 0;
    }
}
