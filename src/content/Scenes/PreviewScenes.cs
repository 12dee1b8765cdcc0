/*
 * Turns objects into named preview scenes, and offers a guided tour for scenery that is too long
 * for one view. AddTour copies the light, builds a moving visitor with the run camera attached and
 * passes both with the scenery to AddPreviewScene. The visitor is driven by a clip that jumps from
 * pose to pose, and the camera follows it without delay. Instantiate is the shared way to put a
 * copy of a template under a parent.
 */
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.DevTools.Views;
using Talvo.Track;

namespace Talvo.Content.Scenes;

/// <summary>Builds preview scenes for inspecting content outside the game.</summary>
internal static class PreviewScenes
{
    /// <summary>Far plane in metres. It ends at the landmarks, beyond which a run has no road.</summary>
    private const float FarPlane = 143;

    /// <summary>
    /// The roots are copied into a list of the scene's own, so a caller may go on using the
    /// collection it passed. The name becomes the key "scenes/" plus name in the previews.
    /// </summary>
    public static void AddPreviewScene(this ContentBuilder content, string name, params IEnumerable<SceneObject> roots) =>
        content.Previews.Add($"scenes/{name}", new SceneAsset { Roots = [.. roots] });

    /// <summary>Adds a preview scene that shows scenery through the run camera, from one pose after the other.</summary>
    public static async Task AddTour(
        this ContentBuilder content,
        string name,
        SceneObject moodSetter,
        SceneObject scenery,
        List<SimpleTransform> poses,
        float secondsPerPose
    )
    {
        // Works on a copy, because adding MoodView to the given mood setter would change the
        // template for its other users.
        var light = Objects.Instantiate(moodSetter);
        light.Add<MoodView>();
        content.AddPreviewScene(name, CreateTourCamera(poses, secondsPerPose, await content.Of<GameCameras>()), light, scenery);
    }

    /// <summary>
    /// Places a copy relative to its parent and leaves the template untouched. Rotation and scale
    /// stay as the template has them.
    /// </summary>
    public static SceneObject Instantiate(SceneObject template, SceneObject parent, Vector3 place)
    {
        var copy = Objects.Instantiate(template, parent.Transform);
        copy.Transform.LocalPosition = place;
        return copy;
    }

    /// <summary>
    /// Expects at least one pose, since an empty list gives a clip of length 0 without keys. With
    /// ten poses of 0.2 seconds the clip lasts 2 seconds, and the last pose is held as long as the
    /// others. Of a pose's rotation just the turn around the y axis is used; pitch and roll are
    /// dropped.
    /// </summary>
    private static SceneObject CreateTourCamera(List<SimpleTransform> poses, float secondsPerPose, GameCameras cameras)
    {
        var visitor = SceneObject.Template("Visitor");
        var player = visitor.Add<ClipPlayer>();
        player.PlaysOnEnable = true;
        player.DefaultClip = new()
        {
            Name = "Visit",
            Length = poses.Count * secondsPerPose,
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
        Instantiate(cameras.Camera, visitor, Vector3.Zero);
        var camera = Instantiate(cameras.RunCamera, visitor, Vector3.Zero).Get<VirtualCamera>()!;
        camera.Far = FarPlane;
        camera.Follow = camera.LookAt = visitor.Transform;
        (camera.Damping, camera.AimDamping, camera.YawDamping) = (default, default, 0);
        return visitor;

        // Pose i becomes a key at i * secondsPerPose, and its value holds until the next key.
        Curve Steps(Func<SimpleTransform, float> value) => Curve.Steps([.. poses.Select((place, i) => (i * secondsPerPose, value(place)))]);
    }
}
