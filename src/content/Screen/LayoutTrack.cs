/*
 * Builds the tracks by which clips fade and scale a widget, found by its path.
 */
namespace Talvo.Content.Screen;

/// <summary>Clip tracks that animate widgets.</summary>
internal static class LayoutTrack
{
    public static ClipTrack Opacity(string path, Curve curve) => ClipTrack.Of<RectTransform>(path, nameof(RectTransform.Opacity), curve);

    /// <summary>
    /// The same curve drives x and y, while a single key holds z at 1.
    /// </summary>
    public static ClipTrack Scale(string path, Curve curve) =>
        ClipTrack.Of<Transform>(path, nameof(Transform.LocalScale), curve, curve, Curve.Linear((0, 1)));
}
