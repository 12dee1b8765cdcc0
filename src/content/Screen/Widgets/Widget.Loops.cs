namespace Talvo.Content.Screen;

/// <content>Animations that repeat for as long as the widget is active.</content>
internal sealed partial class Widget
{
    /// <summary>Turns clockwise.</summary>
    public Widget Spinning(float degreesPerSecond)
    {
        var period = 360 / degreesPerSecond;
        return Looping(period, ClipTrack.Rotation("", new(), new(), Curve.Linear((0, 0), (period, -360))));
    }

    /// <summary>Scales this widget up and down.</summary>
    public Widget Pulsing(float scale, float seconds) =>
        Looping(seconds, WidgetTracks.Scale("", Curve.Smooth((0, 1), (seconds / 2, scale), (seconds, 1))));

    /// <summary>Fades back and forth between two opacities.</summary>
    public Widget Shimmering(float from, float to, float seconds) =>
        Looping(seconds, WidgetTracks.Opacity("", Curve.Cycle((0, from), (seconds / 2, to), (seconds, from))));

    public Widget Looping(float seconds, params ClipTrack[] tracks)
    {
        var clip = new AnimationClip
        {
            Name = "Loop",
            Length = seconds,
            Loops = true,
        };
        clip.Tracks.AddRange(tracks);
        return Playing(clip);
    }
}
