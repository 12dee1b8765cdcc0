using Talvo.Content.Agents.Animators;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>The rectangles and animations that the views and callouts of a run share.</summary>
internal static class HudLayout
{
    public const float GadgetSize = 248;

    /// <summary>The path of the banner that <see cref="FlyBy"/> moves.</summary>
    private const string FlyByTarget = "Banner/Strip";

    /// <summary>
    /// The area in which the gadget button is anchored. It is wider than the window, to move the button towards the edge.
    /// </summary>
    public static Placement GadgetStrip => BottomStrip(236 - GadgetSize / 2, GadgetSize) with { Size = new(200, GadgetSize) };

    /// <summary>The banner's rectangle, below the top bar and above the horizon.</summary>
    public static Placement Banner => Center(0, 590, 1008, 168);
    public static Placement Callout => Left(24, 430, 600, 132);

    /// <summary>Slides the child banner in from the left, lets it drift, and fades it out to the right.</summary>
    public static AnimationClip FlyBy(string name, float seconds)
    {
        var exit = seconds - 0.2f;
        var x = Curve.Linear((0, -700), (0.08f, -220), (0.16f, -50), (0.26f, -12), (exit, 12), (exit + 0.1f, 70), (seconds, 300));
        return new()
        {
            Name = name,
            Length = seconds,
            Tracks =
            {
                ClipTrack.Position(FlyByTarget, x, new(), new()),
                WidgetTracks.Opacity(FlyByTarget, Curve.Linear((0, 0), (0.12f, 1), (exit, 1), (seconds, 0))),
            },
        };
    }

    /// <summary>A controller that plays the clip once, in a state of the same name.</summary>
    public static AnimatorController PlayingOnce(AnimationClip clip)
    {
        var layer = new AnimatorLayer();
        layer.State(clip.Name, clip).Then(layer.FixedOpacity("Hidden", FlyByTarget, 0), fade: 0);
        return new() { Name = clip.Name, Layers = { layer } };
    }
}
