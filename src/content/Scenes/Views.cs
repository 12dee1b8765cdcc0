/*
 * Registers preview scenes in the content's view list under "scenes/". AddView stores the given
 * root objects as one scene. AddTour builds three such roots: a visitor that carries the run
 * camera through a list of poses, a copy of the lagoon light, and the scenery itself. Visit makes
 * the visitor by placing copies of the game's cameras under it and giving it a stepped clip, so
 * the clip alone moves the view.
 */
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Environments;
using Talvo.DevTools.Views;
using Talvo.Track;

namespace Talvo.Content.Scenes;

/// <summary>Builds preview scenes for inspecting content outside the game.</summary>
internal static class Views
{
    /// <summary>Far plane in metres. It ends at the landmarks, beyond which a run has no road.</summary>
    private const float SightLength = 143;

    public static void AddView(this ContentBuilder content, string name, params IEnumerable<SceneObject> roots) =>
        content.Views.Add($"scenes/{name}", new SceneAsset { Roots = [.. roots] });

    /// <summary>Adds a preview scene that shows lagoon scenery through the run camera, for one second from each pose.</summary>
    public static async Task AddTour(this ContentBuilder content, string name, SceneObject city, List<SimpleTransform> places)
    {
        // The light is copied first, so that MoodView is added to the copy and not to the shared
        // Lagoon object.
        var light = Objects.Copy((await content.Of<MoodSetters>()).Lagoon);
        light.Add<MoodView>();
        content.AddView(name, Visit(places, await content.Of<GameCameras>()), light, city);
    }

    public static SceneObject Place(SceneObject template, SceneObject parent, Vector3 place)
    {
        var copy = Objects.Copy(template, parent.Transform);
        copy.Transform.LocalPosition = place;
        return copy;
    }

    private static SceneObject Visit(List<SimpleTransform> places, GameCameras cameras)
    {
        var visitor = SceneObject.Template("Visitor");
        var player = visitor.Add<ClipPlayer>();
        player.PlaysWhenShown = true;
        // The length is one second per pose. Three places give keys at 0, 1 and 2 and a length of
        // 3, so the last pose also gets its full second. Only the yaw of each rotation is used.
        player.DefaultClip = new()
        {
            Name = "Visit",
            Length = places.Count,
            Tracks =
            {
                ClipTrack.Position(
                    "",
                    Steps(place => place.Position.X),
                    Steps(place => place.Position.Y),
                    Steps(place => place.Position.Z)
                ),
                ClipTrack.Rotation("", new(), Steps(place => Geometry.ToEuler(place.Rotation).Y), new()),
            },
        };
        Place(cameras.Camera, visitor, Vector3.Zero);
        var camera = Place(cameras.ForRuns, visitor, Vector3.Zero).Get<VirtualCamera>()!;
        camera.Far = SightLength;
        // The camera follows the visitor without damping, so it jumps to each pose at once and
        // does not glide there during that pose's second.
        camera.Follow = camera.LookAt = visitor.Transform;
        (camera.Damping, camera.AimDamping, camera.YawDamping) = (default, default, 0);
        return visitor;

        Curve Steps(Func<SimpleTransform, float> value) => Curve.Steps([.. places.Select((place, i) => ((float)i, value(place)))]);
    }
}
