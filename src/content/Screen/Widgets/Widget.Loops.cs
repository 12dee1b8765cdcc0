namespace Talvo.Content.Screen;

/// <content>Animations that repeat for as long as the widget is active.</content>
internal sealed partial class Widget
{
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
