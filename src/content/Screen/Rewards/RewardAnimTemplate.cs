/*
 * Builds two overlays for GUIRewardAnim: a single reward that flies to a target with a trail of
 * sparkles, and a popup that lists several rewards. One ClipPlayer on the overlay holds the clips
 * for showing and flying, which reach their widgets through the path constants. The movement
 * itself comes from SectionAnimation components, one for the flyer and one for each trail sparkle.
 * Clips, movement and arrival burst all take their timing from FlightSeconds, which keeps them in
 * step.
 */
using Korvat.Util;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Rewards;

/// <summary>
/// The flying reward and the reward popup both start hidden. The controller shows one, and turns on the blurred background for the popup.
/// </summary>
internal sealed class RewardAnimTemplate : ViewTemplate<GUIRewardAnim>
{
    /// <summary>
    /// Taken from the sound synthesizer, so a change there retimes the movement, the trail, the
    /// flight clip and the burst along with the sound.
    /// </summary>
    private const float FlightSeconds = SoundSynthesizer.RewardFlightSeconds;
    /// <summary>
    /// Paths start below the overlay that carries the ClipPlayer. The first part matches the field
    /// given to ShownBy in Build, the others match the Named calls, so renaming or regrouping a
    /// widget means changing its path too.
    /// </summary>
    private const string VeilPath = "SingleComponent/Veil";
    private const string CardPath = "SingleComponent/Flyer/Card";
    private const string HaloPath = "SingleComponent/Flyer/Halo";
    private const string CaptionPath = "SingleComponent/Flyer/Caption";
    private const string PopupRaysPath = "MultiComponent/Light";

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var screen = Overlay();
        BuildFlight(screen.Group(Stretch).ShownBy(fields.SingleComponent).Hidden(), fields);
        BuildPopup(screen.Group(Stretch).ShownBy(fields.MultiComponent).Hidden(), fields);

        View.VFX_ShowAnim = screen.Add<ClipPlayer>();
        View.VFX_ShowAnim.DefaultClip = FlightClip();
        View.VFX_ShowAnim.Add(SingleShowClip());
        View.VFX_ShowAnim.Add(MultiShowClip());
    }

    private void BuildFlight(Widget single, RewardAnimFields fields)
    {
        single.Fill(ScreenColors.Ink9.Fade(0.5f), Window).Named("Veil").Dimmed(0);
        // Counting starts at 1, so even the first sparkle trails the card by 0.022 s.
        View.Trail = [.. Enumerable.Range(1, 9).Select(index => TrailSparkle(single, index))];

        // A point without size, on which card, halo and caption are centred. SectionAnimation
        // moves this widget while the clips scale, turn and fade its children, so the two don't
        // write to the same transform.
        var flyer = single.Group(Center(0, 0, 0, 0)).Named("Flyer").Sounding(GameSound.Reward);
        View.SectionAnimation = Flying(flyer, lag: 0);
        var halo = flyer.Group(flyer.Area).Named("Halo").Dimmed(0);
        halo.Rays(ScreenColors.Gold, Center(0, 0, 1300, 1300));
        halo.Rays(ScreenColors.Gold, Center(0, 0, 900, 900));
        flyer.Group(flyer.Area).Named("Card").Dimmed(0).ItemSlot(fields.ItemSlot, Center(0, 0, 300, 360));
        flyer.Group(flyer.Area).Named("Caption").Dimmed(0).Headline(fields.Title, Center(0, 300, 960, 216)).Sized(84).Wrapped();

        var effects = flyer.Group(flyer.Area).Named("FlightEffects").Sounding(GameSound.RewardFlight).Hidden();
        var burst = new AnimationClip { Name = "Arrival", Length = FlightSeconds + Widget.SparkleSeconds };
        // The burst clip runs from the moment the view turns on FlightEffects, so the sparkles are
        // delayed until 0.04 s before arrival. They belong to the flyer and therefore open where
        // the card ends up.
        effects.Sparkles(burst, count: 14, reach: 210, delay: FlightSeconds - 0.04f);
        View.FlightEffects = effects.Playing(burst).Object;
    }

    private static SectionAnimation TrailSparkle(Widget parent, int index)
    {
        var lag = index * 0.022f;
        // Later sparkles are smaller: 124 for index 1, down to 60 for index 9, which lags by 0.198
        // s.
        var size = 132 - index * 8;
        var carrier = parent.Group(Center(0, 0, 0, 0)).Named("Trail").Hidden();
        // Each sparkle fades in only once the flight is under way, and fades out after its own
        // late arrival. For index 9 the last point lies at FlightSeconds + 0.278, which must stay
        // within the clip's length of 1.
        var fade = Curve.Linear((0.2f + lag, 0), (0.26f + lag, 1), (FlightSeconds + lag, 1), (FlightSeconds + lag + 0.08f, 0));
        // The sprite sits inside the moving carrier, so its sideways offset lasts for the whole
        // flight: 0 for index 1, 42 for index 2, -42 for index 3, then again from 0.
        carrier
            .Sprite(ScreenSprite.Sparkle, Center((index % 3 - 1) * 42, 0, size, size))
            .Tinted(index % 2 == 0 ? Color.White : ScreenColors.Gold)
            .Dimmed(0)
            .Playing(
                new()
                {
                    Name = "Twinkle",
                    Length = 1,
                    Tracks = { WidgetTracks.Opacity("", fade) },
                }
            );
        return Flying(carrier, lag);
    }

    /// <summary>Adds the flight animation: the widget pulls back a little, then accelerates towards its target.</summary>
    private static SectionAnimation Flying(Widget widget, float lag)
    {
        // The animation stops before its last step, so the curve must arrive earlier.
        const float margin = 0.2f;
        var flight = widget.Add<SectionAnimation>();
        (flight.targetTransform, flight.duration) = (widget.Rect, lag + FlightSeconds + margin);
        // The curve runs over 0 to 1, so seconds are divided by the full duration. With a flight
        // of 0.6 s and no lag, the duration is 0.8, the pull-back is deepest at 0.21, and the
        // target is reached at 0.75. The rest stays flat as the margin.
        var (start, span) = (lag / flight.duration, FlightSeconds / flight.duration);
        flight.progressCurve = new(new(start, 0), new(start + 0.28f * span, -0.06f), new(start + span, 1, 2.2f / span, 0));
        return flight;
    }

    private void BuildPopup(Widget popup, RewardAnimFields fields)
    {
        popup.Sounding(GameSound.Reward);
        popup.Fill(ScreenColors.Ink9.Fade(0.6f), Window).Entering(0.22f);
        // The show clip scales this group, while the rays inside scale themselves on entering.
        // Without the group both would set the same scale.
        var light = popup.Group(Center(0, 480, 0, 0)).Named("Light");
        light.Rays(ScreenColors.Gold, Center(0, 0, 2400, 2400)).Entering(0.4f, scale: 0.3f);
        light.Rays(ScreenColors.Gold, Center(0, 0, 1500, 1500)).Entering(0.4f, scale: 0.3f);
        light.Confetti(Center(-240, 120, 0, 0));
        light.Confetti(Center(240, 180, 0, 0)).Tilted(-12);

        // The tutorials look for the OK button below this name.
        var panel = DialogPanel(popup, 960).Named("GoAnim");
        View.goAnim = panel.Object;
        panel.Rays(ScreenColors.Line.Fade(0.7f), Center(0, 6, 960, 960));
        panel.Ribbon("Reward_Title", Top(0, -72, 720, 144)).Popping(delay: 0.1f);

        // The controller moves one of the titles to this local height, which must not cover the cards.
        const float titleY = 43;
        // The group lies titleY lower and the title is raised by the same amount, so the title is
        // centred 162 below the panel's top while its local height is titleY.
        panel.Group(Top(0, 162 + titleY, 0, 0)).Title(fields.Title, Center(0, titleY, 840, 126)).Sized(66).Wrapped();
        BuildList(panel.Group(Top(0, 222, 912, 504)));

        panel
            .Group(panel.Area)
            .ShownBy(fields.ButtonsSingleComponent)
            .Button(ButtonColor.Gold, "Button_Ok", fields.OnOk, Places.DialogButton);
        // Takes the place of the OK button when the reward can be doubled, so the two groups are
        // meant to be shown in turn. The popup starts with OK.
        var offer = panel.Group(panel.Area).ShownBy(fields.ButtonsMultiComponent).Hidden();
        offer.Button(ButtonColor.Blue, "Button_Claim", fields.OnCancelVideo, BottomLeft(48, 48, 312, 160));
        offer.Button(ButtonColor.Violet, "Button_Double", fields.OnVideo, BottomRight(48, 48, 576, 160), ScreenIcon.Video);
    }

    /// <summary>Two lines of four cards fill the area, and further lines scroll.</summary>
    private void BuildList(Widget area)
    {
        const float scale = 0.75f;
        const float firstLineDepth = 176;
        // The height is divided by the scale, so that the list fills the area again once it is
        // scaled: 504 / 0.75 = 672.
        var (width, height) = (4 * Places.CardSize.X + 3 * Places.Gap, area.Height / scale);
        // Puts the zoom's origin at the middle of the first card line, so that scaling ListZoom
        // keeps that line in place. For 672 it lies (336 - 176) * 0.75 = 120 above the area's
        // middle, and the list's own offset of -160 cancels this out after scaling.
        var zoom = area.Group(Center(0, (height / 2 - firstLineDepth) * scale, 0, 0)).Scaled(scale);
        var list = zoom.VerticalList(Model(view => view.ItemList), Center(0, firstLineDepth - height / 2, width, height))
            .Entry(Places.CardSize.X, Places.CardSize.Y, (entry, row) => entry.ItemSlot(row.Slot, entry.Area).Popping());
        (list.Container.CentersLines, list.Container.StartMargin) = (true, firstLineDepth - Places.CardSize.Y / 2 - Places.Gap);
        (View.Container, View.ListZoom, View.LargeCardScale) = (list.Container, zoom.Rect, 1.12f);
    }

    /// <summary>
    /// Card, halo, caption and veil all end at full opacity, and the scaled ones at 1. The flight
    /// clip begins with these values, so a change to an end value here would make the reward jump
    /// at take-off.
    /// </summary>
    private static AnimationClip SingleShowClip() =>
        new()
        {
            Name = GUIAnimationStrings.REWARD_ANIM_SINGLE_SHOW,
            Length = 0.7f,
            Tracks =
            {
                WidgetTracks.Opacity(VeilPath, Curve.Linear((0, 0), (0.15f, 1))),
                WidgetTracks.Scale(CardPath, Curve.Smooth((0, 0.3f), (0.16f, 1.25f), (0.3f, 0.95f), (0.42f, 1))),
                WidgetTracks.Opacity(CardPath, Curve.Linear((0, 0), (0.08f, 1))),
                WidgetTracks.Scale(HaloPath, Curve.Smooth((0, 0.3f), (0.3f, 1))),
                WidgetTracks.Opacity(HaloPath, Curve.Linear((0, 0), (0.15f, 1))),
                WidgetTracks.Scale(CaptionPath, Curve.Smooth((0.08f, 0.6f), (0.24f, 1.08f), (0.34f, 1))),
                WidgetTracks.Opacity(CaptionPath, Curve.Linear((0.08f, 0), (0.2f, 1))),
            },
        };

    /// <summary>
    /// The card leans back by 8 degrees during the pull-back, then turns forward while it shrinks.
    /// It fades only in the 0.1 s after arrival, which the clip's length includes.
    /// </summary>
    private static AnimationClip FlightClip() =>
        new()
        {
            Name = "Flight",
            Length = FlightSeconds + 0.1f,
            Tracks =
            {
                WidgetTracks.Opacity(VeilPath, Curve.Linear((0.1f, 1), (0.45f, 0))),
                WidgetTracks.Scale(CardPath, Curve.Smooth((0, 1), (0.15f, 1.1f), (FlightSeconds + 0.1f, 0.2f))),
                WidgetTracks.Opacity(CardPath, Curve.Linear((FlightSeconds, 1), (FlightSeconds + 0.1f, 0))),
                ClipTrack.Rotation(CardPath, new(), new(), Curve.Smooth((0, 0), (0.15f, -8), (FlightSeconds, 24))),
                WidgetTracks.Scale(HaloPath, Curve.Smooth((0, 1), (FlightSeconds, 0.3f))),
                WidgetTracks.Opacity(HaloPath, Curve.Linear((FlightSeconds, 1), (FlightSeconds + 0.1f, 0))),
                WidgetTracks.Opacity(CaptionPath, Curve.Linear((0, 1), (0.15f, 0))),
            },
        };

    /// <summary>The rays swell once the last card has appeared.</summary>
    private static AnimationClip MultiShowClip() =>
        new()
        {
            Name = GUIAnimationStrings.REWARD_ANIM_MULTI_SHOW,
            Length = 0.8f,
            Tracks = { WidgetTracks.Scale(PopupRaysPath, Curve.Smooth((0, 1), (0.25f, 1.25f), (0.8f, 1))) },
        };
}
