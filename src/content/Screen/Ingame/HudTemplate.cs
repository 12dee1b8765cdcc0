/*
 * Builds the in-game HUD that its subclasses extend. AddTo loads the countdown sound and then runs
 * the base class. Build fetches the view's fields, creates the Hud group and calls one Add method
 * for each area of the screen; these methods rely on Fields and Hud, so both are set first.
 * Widgets are bound to fields that supply their values and decide whether they are shown, and some
 * objects are also handed to the view for direct use. A subclass calls base.Build before it
 * touches Hud, Gadget or Dashboard, which are null until then.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>Base class of the normal and the tutorial HUD. Widgets stay at the screen edges to keep the road visible.</summary>
internal abstract class HudTemplate<TView> : ViewTemplate<TView>
    where TView : GUIIngameBase, new()
{
    protected const float Margin = 36;
    protected const float DialSize = 360;

    /// <summary>
    /// Filled in AddTo and used by AddCounter.
    /// </summary>
    private AudioClip _tick = null!;

    protected IngameFields Fields { get; private set; } = null!;

    /// <summary>The parent of all widgets.</summary>
    protected Widget Hud { get; private set; } = null!;
    /// <summary>
    /// Kept as a property because a subclass adds the ready glow to it.
    /// </summary>
    protected Widget Gadget { get; private set; } = null!;
    /// <summary>
    /// Kept as a property because a subclass places the ride bonuses beside it and fades it by its
    /// path.
    /// </summary>
    protected Widget Dashboard { get; private set; } = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        // Loaded before the base call, so that the sound is there when the counter is built.
        _tick = (await content.Of<GameSounds>())[GameSound.CountdownTick];
        await base.AddTo(content);
    }

    protected override void Build()
    {
        View.NeedInputEater = false;
        Fields = Row(view => view.Fields);
        // Subclasses build animator paths from this object's name, and the view gets the same
        // object as goAnim.
        Hud = Root.Group(Stretch).Named("GoAnim");
        View.goAnim = Hud.Object;
        AddFloatingLabels();
        AddTopbar();
        AddScore();
        AddTimeLimit();
        AddBossHealth();
        AddSkillButtons();
        AddDashboard();
        AddBanner(Fields.ObjectiveStartComponent, ScreenIcon.Agency, Fields.ObjectiveStartText, seconds: 3);
        AddReviveFlash();
        AddBanner(Fields.ReviveComponent, ScreenIcon.Heart, "Hud_Revived", seconds: 2);
        AddBanner(Fields.ObjectiveCompleteComponent, ScreenIcon.Star, Fields.ObjectiveText, seconds: 2);
        AddCounter();
    }

    /// <summary>Adds a white flash that hides the change of position when a dead runner is revived.</summary>
    private void AddReviveFlash()
    {
        const float seconds = 0.2f;
        // A child of Root and not of Hud, so a fade of the Hud group does not weaken the flash.
        var holder = Root.Group(Stretch).ShownBy(Fields.ReviveComponent).Hidden();
        // Invisible at rest: only the clip raises the opacity, from 0.75 down to 0 within 0.2
        // seconds. The clip finds the widget by the name Flash.
        holder.Fill(Color.White, Window).Named("Flash").Dimmed(0);
        holder.Playing(
            new()
            {
                Name = "ReviveFlash",
                Length = seconds,
                Tracks = { WidgetTracks.Opacity("Flash", Curve.Linear((0, 0.75f), (seconds, 0))) },
            }
        );
    }

    private void AddTopbar()
    {
        var topbar = Hud.Group(TopStrip(0, 360)).ShownBy(Fields.Topbar).SlidingIn();
        topbar.RoundButton(ButtonColor.Blue, ScreenIcon.Pause, Fields.OnPause, TopLeft(Margin, 42, 124, 124));
        var coins = topbar.Pill(ScreenIcon.Coin, Fields.Currency, TopRight(Margin, 48, 276, 78));
        // Punches only the pill's first child when the currency changes, so the pill itself keeps
        // its size.
        coins.Child(0).Punching(Fields.Currency, scale: 1.35f, seconds: 0.16f);
        topbar.Title(Fields.Distance, TopRight(Margin + 12, 138, 276, 66), HorizontalAlign.Right);

        // The objective and the league use the same rectangle, each shown by its own field, so
        // they would cover each other if both fields were set.
        var goalPlace = TopLeft(Margin, 204, 372, 132);
        AddObjective(topbar.Well(goalPlace).ShownBy(Fields.EpisodeComponent));
        // The two nested groups each have their own condition, so the league is visible only
        // during field training and when there is a rank icon.
        AddLeague(topbar.Group(goalPlace).ShownBy(Fields.FieldTrainingComponent).Group(Stretch).ShownBy(Fields.ScoreRankIcon));
    }

    private void AddObjective(Widget well)
    {
        const float starSize = 58;
        const float numberWidth = 120;
        // A second layer keeps the empty stars readable over bright facades.
        well.Well(well.Area);
        well.Image(Fields.ActualObjective1Icon, Left(12, 0, 84, 84));
        // Two numbers of 120 and a slash of 24 make the width 264. The left number is aligned
        // right and the right one left, so both stay close to the slash however many digits they
        // have.
        var column = well.Group(Right(8, 0, 2 * numberWidth + 24, well.Height));
        column.Outlined(Fields.Objective1Value, TopLeft(0, 10, numberWidth, 50), HorizontalAlign.Right).Sized(40);
        column.Outlined(LabelText.Literal("/"), Top(0, 10, 24, 50)).Sized(40).Tinted(ScreenColors.SecondText);
        column
            .Outlined(Fields.Objective1ValueNext, TopRight(0, 10, numberWidth, 50), HorizontalAlign.Left)
            .Sized(40)
            .Tinted(ScreenColors.Gold);
        (DataField Progress, DataField Earned)[] stars =
        [
            (Fields.ActualObjective1Progress1, Fields.ActualObjective1Star1),
            (Fields.ActualObjective1Progress2, Fields.ActualObjective1Star2),
            (Fields.ActualObjective1Progress3, Fields.ActualObjective1Star3),
        ];
        foreach (var (index, (progress, earned)) in stars.Index())
        {
            // The index is shifted by one to centre the row: with a step of 58 + 12 = 70, the
            // stars lie at x -70, 0 and 70.
            var star = column.Image(ScreenIcon.EmptyStar, Bottom((index - 1) * (starSize + 12), 12, starSize, starSize));
            // Three layers make up a star: the empty outline, this dimmed star that fills with the
            // progress, and the full star that appears once it is earned.
            star.Image(ScreenIcon.Star, star.Area).Dimmed(0.55f).FilledBy(progress);
            // Starts at four times its size and shrinks past its final size before it settles.
            star.Image(ScreenIcon.Star, star.Area).ShownBy(earned).Hidden().Entering(0.4f, scale: 4, overshoots: true);
        }
    }

    private void AddLeague(Widget league)
    {
        // Only this well depends on the next value, so the rank icon stays visible when there is
        // no promotion to show.
        var promotion = league.Well(Stretch).ShownBy(Fields.Objective1ValueNext);
        promotion.Outlined("Hud_Promotion", TopRight(12, 14, 228, 44)).Sized(34).Tinted(ScreenColors.SecondText);
        promotion.Title(Fields.Objective1ValueNext, BottomRight(12, 12, 228, 62)).Sized(50).Tinted(ScreenColors.Gold);
        league.Image(Fields.ScoreRankIcon, Left(12, 0, 108, 108));
    }

    private void AddScore()
    {
        var score = Hud.Group(Top(0, 0, 468, 288)).ShownBy(Fields.ScoreComponent).SlidingIn();
        score.Title("Hud_Score", Top(0, 36, score.Width, 48)).Sized(36).Tinted(ScreenColors.SecondText).UpperCase();
        // Shows 0 until the field supplies a score.
        score.Headline(new LabelText(Field: Fields.Score, InitialText: "0"), Top(0, 72, score.Width, 122));
        score.Multiplier(Fields.ScoreMultiplier, Top(0, 196, 126, 72));
    }

    private void AddTimeLimit()
    {
        // The seconds are hidden during cinematics, and the rest goes with them.
        var timer = Hud.Group(Top(0, 288, 264, 108)).ShownBy(Fields.Stamina).Hidden().Group(Stretch).ShownBy(Fields.StaminaTime);
        // In the 264 wide timer the clock covers x 44 to 112 and the time starts at 124, which
        // leaves a gap of 12.
        timer.Image(ScreenIcon.Clock, Top(-54, 0, 68, 68));
        timer.Title(Fields.StaminaTime, TopRight(0, 0, 140, 76), HorizontalAlign.Left).Sized(62);
        timer.Bar(BarColor.Gold, Fields.StaminaProgress, Bottom(0, 0, timer.Width, 26));
    }

    private void AddBossHealth()
    {
        var boss = Hud.Group(Top(30, 414, 600, 96)).ShownBy(Fields.BossHP).Hidden().Popping();
        boss.Bar(BarColor.Violet, Fields.BossHPProgress, Center(0, 0, boss.Width, 38));
        // Sticks out 108 to the left of the bar and covers its first 48. The group is shifted
        // right by 30 to make up for part of that.
        boss.Image(ScreenIcon.BossDrosk, Left(-108, 0, 156, 156));
    }

    private void AddSkillButtons()
    {
        // Both buttons use this rectangle, centred in the strip, so the vehicle's button appears
        // exactly where the gadget's is.
        var button = Center(0, 0, HudLayout.GadgetSize, HudLayout.GadgetSize);
        var strip = Hud.Group(HudLayout.GadgetStrip).ShownBy(Fields.SkillComponents);
        // The view gets the rectangle to move or show the button, and the slot to display the
        // skill in it.
        Gadget = strip.Group(button).ShownBy(Fields.GadgetComponent).Popping();
        (View.GadgetComponent, View.GadgetSkillDisplaySlot) = (Gadget.Rect, Gadget.SkillSlot(button));
        var vehicle = strip.Group(button).ShownBy(Fields.VehicleComponent).Hidden().Popping();
        (View.VehicleComponent, View.VehicleSkillDisplaySlot) = (vehicle.Rect, vehicle.SkillSlot(button));
    }

    private void AddDashboard()
    {
        // The meter's line lies 0.195 of the dial's size below its centre, which is -70.2 for a
        // dial of 360.
        const float scaleY = -0.195f * DialSize;
        Dashboard = Hud.Group(BottomRight(Margin, 60, DialSize, DialSize)).ShownBy(Fields.CarMode).Hidden();
        Dashboard.Image(ScreenIllustration.Dial, Dashboard.Area);
        Dashboard.Image(ScreenIcon.Clock, Center(0, 96, 64, 64));
        Dashboard.Headline(Fields.TachoMeterTimer, Center(0, 14, 216, 150)).Sized(116).Punching(Fields.TachoMeterTimer, 1.2f, 0.2f);
        // Has no height: it only gives the line from which the needle's position is measured.
        var meter = Dashboard.Group(Center(0, scaleY, DialSize, 0));
        // The needle's limit also follows the dial's size, 0.26 * 360 = 93.6, so that both still
        // fit when DialSize changes.
        var tachometer = meter.Bind<GUITachoMeter>(Fields.TachoMeterSpeed);
        (tachometer.Indicator, tachometer.maxOffset) = (meter.Sprite(ScreenSprite.Needle, Center(0, -24, 30, 60)).Rect, 0.26f * DialSize);
    }

    /// <param name="seconds">How long the controller shows the banner.</param>
    private void AddBanner(DataField shown, ScreenIcon icon, LabelText text, float seconds)
    {
        // The clip moves the path Banner/Strip below this group, so it works only while the banner
        // widget has a child of that name. With 3 seconds, the banner is fully opaque from 0.12 to
        // 2.8 and has faded out at 3.
        var banner = Hud.Group(HudLayout.Banner).ShownBy(shown).Hidden().Playing(HudLayout.FlyBy("Banner", seconds));
        banner.Banner(icon, text, banner.Area);
    }

    private void AddCounter()
    {
        // The same field supplies the number and shows the group, so the counter disappears when
        // the field has nothing to show.
        var counter = Hud.Group(Center(0, 560, 360, 360)).ShownBy(Fields.Counter).Hidden().Popping();
        counter.Sprite(ScreenSprite.Reticle, counter.Area).Spinning(degreesPerSecond: 90);
        // Each change of the number punches it to 1.9 times its size and plays the tick, so the
        // sound cannot drift from the display.
        counter.Headline(Fields.Counter, Center(-8, 0, 300, 300)).Sized(230).Punching(Fields.Counter, scale: 1.9f, seconds: 0.3f, _tick);
    }

    /// <summary>Adds the floating labels at different start positions, so that labels in quick succession do not overlap.</summary>
    private void AddFloatingLabels()
    {
        const float seconds = 0.6f;
        // Summed gains are shown smaller: the label starts at 0.6 * 1.2 = 0.72 and settles at 0.6
        // after 0.12 seconds.
        const float sumScale = 0.6f;
        // The empty path means the label itself. It rises to 48 within 0.15 seconds, then more
        // slowly to 90, and begins to fade at 0.35.
        var floating = new AnimationClip
        {
            Name = "Float",
            Length = seconds,
            Tracks =
            {
                ClipTrack.Position("", new(), Curve.Linear((0, 0), (0.15f, 48), (seconds, 90)), new()),
                WidgetTracks.Scale("", Curve.Linear((0, 1), (0.07f, 1.3f), (0.2f, 1))),
                WidgetTracks.Opacity("", Curve.Linear((0, 1), (0.35f, 1), (seconds, 0))),
            },
        };
        // Each further gain restarts this clip, so the label moves up and fades out only after the last one.
        var sum = new AnimationClip
        {
            Name = "Sum",
            Length = GUIIngameBase.SumSeconds,
            Tracks =
            {
                ClipTrack.Position("", new(), Curve.Linear((0, 0), (0.5f, 0), (GUIIngameBase.SumSeconds, 60)), new()),
                WidgetTracks.Scale("", Curve.Linear((0, sumScale * 1.2f), (0.12f, sumScale))),
                WidgetTracks.Opacity("", Curve.Linear((0, 1), (0.6f, 1), (GUIIngameBase.SumSeconds, 0))),
            },
        };
        (DataField Text, DataField Animation, Vector2 Start)[] labels =
        [
            (Fields.ActionPoints1, Fields.ActionPointsAnim1, new(-410, -280)),
            (Fields.ActionPoints2, Fields.ActionPointsAnim2, new(410, -280)),
            (Fields.ActionPoints3, Fields.ActionPointsAnim3, new(-430, -450)),
            (Fields.ActionPoints4, Fields.ActionPointsAnim4, new(430, -450)),
        ];
        var group = Hud.Group(Stretch).ShownBy(Fields.ActionPoints);
        foreach (var (text, animation, start) in labels)
        {
            // The outer group holds the start position and the label sits at its centre. The clips
            // write the label's own position from 0 upwards, so without the group every label
            // would jump to the middle of the screen.
            var label = group.Group(Center(start.X, start.Y, 260, 90)).Headline(text, Center(0, 0, 260, 90)).Sized(68).Hidden();
            var player = label.Add<ClipPlayer>();
            // Both clips ignore the time scale, so the labels keep their speed when the game is
            // slowed down or halted.
            player.Add(floating).IgnoresTimeScale = player.Add(sum).IgnoresTimeScale = true;
            // The field selects the clip for this label, so the names Float and Sum must match
            // what the view sends.
            Bindings.Bind(label.Add<DatabindingAnimation>(), animation);
        }
    }
}
