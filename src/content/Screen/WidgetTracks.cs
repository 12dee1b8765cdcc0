using Talvo.Content.Agents.Animators;

namespace Talvo.Content.Screen;

/// <summary>Animation tracks for widgets. A path names a descendant of the animated widget; an empty one means the widget itself.</summary>
internal static class WidgetTracks
{
    public static ClipTrack Opacity(string path, Curve curve) => ClipTrack.Of<RectTransform>(path, nameof(RectTransform.Opacity), curve);

    /// <summary>Adds a state that holds a widget at one opacity; transitions between such states fade it.</summary>
    public static AnimatorState FixedOpacity(this AnimatorLayer layer, string name, string path, float opacity) =>
        layer.State(
            name,
            new()
            {
                Name = name,
                Length = 1,
                Tracks = { Opacity(path, Curve.Linear((0, opacity))) },
            }
        );

    /// <summary>Keeps a widget inactive until a moment of the clip, and active from then on.</summary>
    public static ClipTrack Activation(string path, float at) =>
        ClipTrack.Of<SceneObject>(path, nameof(SceneObject.IsActive), Curve.Steps((-1, 0), (at, 1)));

    public static ClipTrack Scale(string path, Curve curve) =>
        ClipTrack.Of<Transform>(path, nameof(Transform.LocalScale), curve, curve, Curve.Linear((0, 1)));
}
