namespace Talvo.Content.Screen;

/// <summary>Animation tracks for widgets. A path names a descendant of the animated widget; an empty one means the widget itself.</summary>
internal static class WidgetTracks
{
    public static ClipTrack Opacity(string path, Curve curve) => ClipTrack.Of<RectTransform>(path, nameof(RectTransform.Opacity), curve);

    public static ClipTrack Scale(string path, Curve curve) =>
        ClipTrack.Of<Transform>(path, nameof(Transform.LocalScale), curve, curve, Curve.Linear((0, 1)));
}
