/*
 * Builds the tutorial popup: a blackout that catches input, the chief's speech bubble with an OK
 * button, and a ring with a tapping glove that points at a control. AddTo fetches the speakers
 * before the base method, since Build needs the chief's sprite. Build hands the view the objects,
 * the colour and the curve that it animates itself, while ShowClip and the looping Tap clip move
 * the rest. Clips find their targets by name, so the names given to widgets and tracks must agree.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class TutorialPopupTemplate : ViewTemplate<GUITutorialPopup>
{
    /// <summary>The popup shares the depth of the screen below it, and must cover that screen's cards.</summary>
    private const float Depth = -20;

    /// <summary>A highlighted control is moved 40 in front of the view, and the glove must cover it.</summary>
    private const float GloveDepth = -45;

    /// <summary>Between taps the fingertip rests this far beside and below the middle, so that the control's label can be read.</summary>
    private const float FingerRest = 78;

    private const float RingSize = 228;
    private const string Bubble = "Bubble";

    private TutorialSpeakers _speakers = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _speakers = await content.Of<TutorialSpeakers>();
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // Bubble, blackout and glove all hang on this group, so its depth moves them together in
        // front of the screen below.
        var content = Overlay().Group(Stretch).Named("GoAnim");
        content.Rect.LocalPosition = new(0, 0, Depth);
        View.goAnim = content.Object;
        // The player ignores the time scale, so the bubble still appears while the game is paused.
        content.Add<ClipPlayer>().Add(ShowClip()).IgnoresTimeScale = true;

        // Starts transparent; the view receives the final colour with opacity 0.7, and the curve
        // and the 0.3 seconds for getting there.
        var blackout = content.Fill(ScreenColors.Ink9.Fade(0), Window).Named("Blackout");
        // The collider follows the size of the rect, so the blackout catches taps wherever it
        // covers the window.
        blackout.Add<BoxCollider2D>().FillsRect = true;
        blackout.Add<InputEater>();
        (View.blackoutRenderer, View.blackoutColor) = (blackout.Get<SpriteRenderer>(), ScreenColors.Ink9.Fade(0.7f));
        (View.blackoutCurve, View.blackoutTime) = (Curve.Smooth((0, 0), (1, 1)), 0.3f);

        var bubble = content
            .SpeechBubble(_speakers.Chief, fields.Description, Center(0, 0, 1008, 360), footer: 144)
            .Sized(54)
            .Named(Bubble);
        bubble.Get<TextLabel>().Transform.LocalPosition = Vector3.Zero;
        // The bubble is 360 high with a footer of 144, which spans -180 to -36 from its middle;
        // the button spans -153 to -53 and so stays within it.
        bubble.Button(ButtonColor.Gold, "Button_Ok", fields.OnOK, Center(167, -103, 280, 100));
        (View.textBubble, View.textOffsetY) = (bubble.Object, 72);
        View.highlight = AddGlove(content).Object;
    }

    /// <summary>
    /// The bubble grows from 0.6, overshoots to 1.04 at 0.17 seconds and settles at 1 as the clip
    /// ends.
    /// </summary>
    private static AnimationClip ShowClip() =>
        new()
        {
            Name = GUITutorialPopup.ShowClip,
            Length = 0.26f,
            Tracks = { WidgetTracks.Scale(Bubble, Curve.Smooth((0, 0.6f), (0.17f, 1.04f), (0.26f, 1))) },
        };

    /// <summary>Adds a ring and a tapping glove. Both point at the origin of the returned widget.</summary>
    private static Widget AddGlove(Widget content)
    {
        const float seconds = 1;
        var highlight = content.Group(Center(0, 0, 0, 0)).Named("Highlight").Hidden();
        // The position is relative to the content group, which is already at -20, so -25 here puts
        // the glove at -45.
        highlight.Rect.LocalPosition = new(0, 0, GloveDepth - Depth);
        highlight.Image(ScreenIllustration.TapRing, Center(0, 0, RingSize, RingSize)).Named("Ripple");
        highlight.Image(ScreenIllustration.TapRing, Center(0, 0, RingSize, RingSize)).Named("Ring");
        // The group's origin is the fingertip, and the glove's picture is shifted away from it.
        // Moving, tilting and scaling the group therefore keep the fingertip as the fixed point.
        highlight
            .Group(Center(FingerRest, -FingerRest, 0, 0))
            .Named("Finger")
            .Tilted(20)
            .Image(ScreenIllustration.Glove, Center(24, -108, 240, 240));
        // The ripple is invisible until 0.15 seconds, appears fully at 0.2, when the finger is
        // closest, and fades out as it grows to 1.6. It ends at opacity 0, so its return to scale
        // 1 is not seen when the loop restarts.
        return highlight.Playing(
            new()
            {
                Name = "Tap",
                Length = seconds,
                Loops = true,
                Tracks =
                {
                    ClipTrack.Position("Finger", Reach(FingerRest), Reach(-FingerRest), new()),
                    WidgetTracks.Scale("Finger", Curve.Smooth((0, 1), (0.2f, 0.8f), (0.45f, 1))),
                    WidgetTracks.Scale("Ripple", Curve.Linear((0.2f, 1), (seconds, 1.6f))),
                    WidgetTracks.Scale("Ring", Curve.Smooth((0, 1), (0.2f, 0.9f), (0.45f, 1))),
                    WidgetTracks.Opacity("Ripple", Curve.Linear((0.15f, 0), (0.2f, 1), (seconds, 0))),
                },
            }
        );

        // One axis of the tap: with a rest of 78 the finger goes to 42.9 at 0.2 seconds and is
        // back at 78 by 0.45. The y axis passes the negative rest, so the finger moves diagonally
        // towards the middle.
        static Curve Reach(float rest) => Curve.Smooth((0, rest), (0.2f, 0.55f * rest), (0.45f, rest));
    }
}
