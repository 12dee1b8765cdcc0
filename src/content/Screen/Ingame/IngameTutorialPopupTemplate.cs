/*
 * Builds the tutorial popup of a run: a speech bubble, a dialog with a Continue button, and six
 * animated input gestures. Everything but the overlay starts hidden, and the view receives the
 * objects and animators so that it can show the ones a step needs. AddTo loads the speakers'
 * portraits before the base class runs, because Build uses them. Swipe, SwipeUpOrDown and Tap each
 * draw their scene and then call Gesture, which adds the glove and loops the given tracks.
 */
using Talvo.Art.Screen;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;
using static Talvo.Tutorials.IngameTutorialStep;

namespace Talvo.Content.Screen.Ingame;

internal sealed class IngameTutorialPopupTemplate : ViewTemplate<GUIIngameTutorialPopup>
{
    /// <summary>
    /// The length shared by all gesture clips and by the pulse of pressed keys, so the glove and
    /// the keys repeat in step.
    /// </summary>
    private const float GestureSeconds = 1.1f;

    /// <summary>Length of the animated swipe. The glove must not cover the pictured keys below.</summary>
    private const float SwipeReach = 140;
    /// <summary>
    /// Tracks find the moving object by this name, so it must be the name that Gesture gives to the
    /// glove's group.
    /// </summary>
    private const string Finger = "Finger";

    private TutorialSpeakers _speakers = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _speakers = await content.Of<TutorialSpeakers>();
        await base.AddTo(content);
    }

    protected override void Build()
    {
        // The popup must not block input, as the player has to perform the gesture that it shows.
        View.NeedInputEater = false;
        var fields = Row(view => view.Fields);
        Overlay();

        // The bubble and the dialog are bound to the same text; only the dialog has a button and
        // keeps a footer free for it.
        var bubble = Root.SpeechBubble(_speakers.Chief, fields.Text, Center(0, 600, 1008, 240)).Hidden().Popping();
        (View.Bubble, View.BubbleHead1, View.BubbleHead2, View.BubbleHead3) = WithSpeakers(bubble);
        var dialog = Root.SpeechBubble(_speakers.Chief, fields.Text, Center(0, 510, 1056, 420), footer: 132).Hidden().Popping();
        (View.Dialog, View.DialogHead1, View.DialogHead2, View.DialogHead3) = WithSpeakers(dialog);
        dialog.Button(ButtonColor.Gold, "Button_Continue", fields.OnContinue, BottomRight(36, 36, 384, 100)).Popping();

        (View.swipeUpObject, View.swipeUpAnimator) = Swipe(Input.Up, Vector2.UnitY);
        (View.swipeDownObject, View.swipeDownAnimator) = Swipe(Input.Down, -Vector2.UnitY);
        (View.swipeLeftObject, View.swipeLeftAnimator) = Swipe(Input.Left, -Vector2.UnitX);
        (View.swipeRightObject, View.swipeRightAnimator) = Swipe(Input.Right, Vector2.UnitX);
        (View.swipeUpOrDownObject, View.swipeUpOrDownAnimator) = SwipeUpOrDown();
        (View.tapObject, View.tapAnimator) = Tap();
    }

    /// <summary>Adds the glove, whose fingertip follows the tracks in a loop.</summary>
    private static (SceneObject, Animator) Gesture(Widget gesture, Input input, params ClipTrack[] tracks)
    {
        // The group is a point that stands for the fingertip, and the glove hangs from it by (24,
        // -108). Tracks move or scale the point, so the offset is kept and a press shrinks the
        // glove towards its tip.
        gesture.Group(Center(0, 0, 0, 0)).Named(Finger).Image(ScreenIllustration.Glove, Center(24, -108, 240, 240));
        // The name comes from the view's own StateOf, so the view can find the state for an input.
        var clip = new AnimationClip
        {
            Name = GUIIngameTutorialPopup.StateOf(input),
            Length = GestureSeconds,
            Loops = true,
        };
        clip.Tracks.AddRange(tracks);
        var layer = new AnimatorLayer();
        layer.State(clip.Name, clip);
        // The animator sits on the gesture, so the tracks' paths begin at its children.
        return (gesture.Named($"{input}").Hidden().Popping().Object, gesture.Animated(new() { Name = clip.Name, Layers = { layer } }));
    }

    private static void AddArrow(Widget gesture, Vector2 direction, float offset, float size) =>
        gesture
            .Image(ScreenIllustration.SwipeArrow, Center(direction.X * offset, direction.Y * offset, size, size))
            .Tilted(AngleOf(direction));

    /// <summary>The rotation, in degrees, that turns an upward arrow in this direction.</summary>
    private static float AngleOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));

    /// <summary>Shows a key as pressed: gold and pulsing.</summary>
    private static void Press(Widget key) => key.Tinted(ScreenColors.Gold).Pulsing(1.12f, GestureSeconds);

    /// <summary>Adds the other two busts to the badge, and returns the bubble and its three busts.</summary>
    private (SceneObject, SceneObject, SceneObject, SceneObject) WithSpeakers(Widget bubble)
    {
        // Relies on the order of children in a speech bubble: the first is the badge, and the
        // badge's first is the bust passed to SpeechBubble, here the chief. The other two busts
        // use the same area, so they would cover one another if shown together.
        var badge = bubble.Sized(54).Child(0);
        return (
            bubble.Object,
            badge.Child(0).Object,
            badge.Image(_speakers.Recruit, badge.Area).Object,
            badge.Image(_speakers.Quartermaster, badge.Area).Object
        );
    }

    /// <summary>Adds the swipe area and the four arrow keys below it. The keys for the given directions are shown pressed.</summary>
    private Widget SwipeArea(params Vector2[] directions)
    {
        const float pitch = 132;
        const float top = -450;
        var area = Root.Group(Center(0, -480, 480, 480));
        foreach (var direction in (Vector2[])[Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitY, Vector2.UnitX])
        {
            // The keys form an inverted T: up lies at y -450, and left, down and right lie at -582
            // with x -132, 0 and 132. Keys of 120 leave gaps of 12.
            var place = Center(direction.X * pitch, direction.Y > 0 ? top : top - pitch, 120, 120);
            // The picture points up, so the angle is 0 for up, 90 for left, -90 for right and a
            // half turn for down.
            var key = area.Image(ScreenIllustration.ArrowKey, place).Tilted(AngleOf(direction));
            if (directions.Contains(direction))
                Press(key);
            else
                key.Dimmed(0.6f);
        }
        return area;
    }

    private (SceneObject, Animator) Swipe(Input input, Vector2 direction)
    {
        var gesture = SwipeArea(direction);
        AddArrow(gesture, direction, offset: 0, size: 480);
        // The glove has faded in at 0.12, moves from 0.2 to 0.7 and fades out after 0.85. Its
        // opacity is 0 at both ends of the loop, which hides the jump back to the start.
        return Gesture(
            gesture,
            input,
            ClipTrack.Position(Finger, Stroke(direction.X * SwipeReach), Stroke(direction.Y * SwipeReach), new()),
            WidgetTracks.Opacity(Finger, Curve.Linear((0, 0), (0.12f, 1), (0.85f, 1), (GestureSeconds, 0)))
        );

        // Runs through the centre from one side to the other. For a downward swipe, end is -140,
        // so y goes from 140 to -140, while x stays at 0.
        static Curve Stroke(float end) => new(new(0.2f, -end), new(0.7f, end));
    }

    private (SceneObject, Animator) SwipeUpOrDown()
    {
        var gesture = SwipeArea(Vector2.UnitY, -Vector2.UnitY);
        // With a size of 340 and an offset of 180, this arrow covers y 10 to 350 and the other one
        // -350 to -10, so they do not touch.
        AddArrow(gesture, Vector2.UnitY, offset: 180, size: 340);
        AddArrow(gesture, -Vector2.UnitY, offset: 180, size: 340);
        // Goes up to 140 at half time and back to -140. The loop ends where it began, so this
        // gesture needs no fade.
        var y = new Curve(new(0, -SwipeReach), new(GestureSeconds / 2, SwipeReach), new(GestureSeconds, -SwipeReach));
        return Gesture(gesture, Input.UpOrDown, ClipTrack.Position(Finger, new(), y, new()));
    }

    private (SceneObject, Animator) Tap()
    {
        const string ripple = "Ripple";
        // Uses the same strip and size as the gadget button, so the gesture stays on top of it if
        // the layout changes.
        var gesture = Root.Group(HudLayout.GadgetStrip).Group(Center(0, 0, HudLayout.GadgetSize, HudLayout.GadgetSize));
        // The gadget button is moved in front of this view for its tutorial step, and the glove must cover it.
        gesture.Rect.LocalPosition = new(0, 0, -10);
        gesture.Image(ScreenIllustration.TapRing, gesture.Area).Named(ripple);
        Press(gesture.Image(ScreenIllustration.SpaceBar, Center(0, 252, 336, 96)));
        // The finger dips to 0.8 at 0.15 and again at 0.45, which shows a double tap. The ring
        // appears with the first dip and grows to 1.8 while it fades.
        return Gesture(
            gesture,
            Input.DoubleTap,
            WidgetTracks.Scale(Finger, Curve.Linear((0, 1), (0.15f, 0.8f), (0.3f, 1), (0.45f, 0.8f), (0.6f, 1))),
            WidgetTracks.Scale(ripple, Curve.Linear((0.15f, 1), (GestureSeconds, 1.8f))),
            WidgetTracks.Opacity(ripple, Curve.Linear((0.1f, 0), (0.15f, 1), (GestureSeconds, 0)))
        );
    }
}
