/*
 * Assembles a GUI object that shows a 3D sphere inside a flat view. AddTo paints the map, then
 * adds a halo, a quad for the picture, a camera, the sphere and the pin, and puts the result in
 * the GUI bundle. GUIGlobe3D holds the links between camera, quad and sphere. The animator on the
 * sphere's root picks a turning clip by an integer parameter, and TurnSeconds keeps those clips
 * and the pin in step.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Missions;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.Content.Scenes;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Missions;

/// <summary>The briefing's globe with its camera. It turns an environment to its centre, where a pin then lands.</summary>
internal sealed class GlobeView : IContentProvider
{
    public const string ViewName = "GUI_3DGlobe";

    /// <summary>The side of the square view.</summary>
    public const float Size = 660;
    /// <summary>
    /// The length of the turning clips. The pin's entry is timed from it, as are the photo and the
    /// car in StartLevelTemplate.
    /// </summary>
    public const float TurnSeconds = 0.9f;

    private const int TextureSize = 768;

    /// <summary>The sphere's diameter as a fraction of the view.</summary>
    private const float Fill = 0.96f;

    public async Task AddTo(ContentBuilder content)
    {
        var map = ScreenTexture.FromFile("screen/globe map", await content.Make("Painting the globe", GlobeModel.PaintMap));
        var view = (await content.Of<ScreenKit>()).Begin(ViewName, Size, Size);
        view.Sprite(ScreenSprite.Halo, Center(0, 0, Size * 1.05f, Size * 1.05f))
            .Tinted(Color.Hex("5FD3FF"))
            .Shimmering(from: 0.9f, to: 0.55f, seconds: 4);

        var globe = view.Add<GUIGlobe3D>();
        (globe.SizeX, globe.SizeY) = (TextureSize, TextureSize);
        globe.MeshRenderer = view.Group(view.Area).Named("Image").Add<MeshRenderer>();
        globe.MeshRenderer.SharedMesh = GuiRoot.CreateQuad("screen/globe quad", Size);

        // Without a scan in progress, this shader only shows a render texture.
        globe.MeshRenderer.SharedMaterial = new(Shaders.Laser) { Name = "screen/globe image" };
        globe.CameraSpriteRenderer = AddCamera(view.Rect);
        globe.Parent = AddSphere(view.Rect, map);
        AddPin(view);
        content.Bundle("gui").Add(view.Object);
    }

    private static CameraSpriteRenderer AddCamera(Transform parent)
    {
        var camera = new SceneObject("Camera", parent).Add<Camera>();
        // The camera stands 660 in front of the centre and the sphere's radius is 0.96 * 330 =
        // 316.8, so its depths of about 343 to 977 lie between the near and far planes, 1 and
        // 1320. The clear colour is transparent, which lets the halo show around the globe.
        camera.Transform.LocalPosition = new(0, 0, -Size);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, Size / 2);
        (camera.Clear, camera.ClearColor) = (CameraClear.Color, new(0, 0, 0, 0));
        (camera.Near, camera.Far) = (1, 2 * Size);
        // Only this layer is rendered, and the sphere is put on it below; without the match the
        // picture would stay empty.
        camera.LayerMask = 1 << GUIService.LayerGUI3D;
        return camera.SceneObject.Add<CameraSpriteRenderer>();
    }

    private static Transform AddSphere(Transform parent, Texture map)
    {
        var root = new SceneObject("Globe", parent);
        root.Transform.LocalScale = new(Fill * Size / 2);
        // Two nested objects keep the turns apart: the outer one tilts by latitude, the inner one
        // spins by longitude. The clips address them by the paths "Tilt" and "Tilt/Sphere", so the
        // names must match.
        var tilt = new SceneObject("Tilt", root.Transform);
        var sphere = new SceneObject("Sphere", tilt.Transform) { Layer = GUIService.LayerGUI3D }.Add<MeshRenderer>();
        sphere.SharedMesh = GlobeModel.CreateSphere();
        sphere.SharedMaterial = new(Shaders.Globe) { Name = "screen/globe surface", MainTexture = map };

        var layer = new AnimatorLayer();
        // Jungle is the state without a condition: the default -1 fires neither transition, 0
        // leads to Capital and 1 to Lagoon. The fade is 0 because each clip makes the whole turn
        // from the same start.
        var jungle = layer.State("Jungle", TurnTo("Jungle", GlobeModel.Jungle));
        jungle.To(layer.State("Capital", TurnTo("Capital", GlobeModel.Capital)), fade: 0, IsEnvironment(0));
        jungle.To(layer.State("Lagoon", TurnTo("Lagoon", GlobeModel.Lagoon)), fade: 0, IsEnvironment(1));
        var animator = root.Add<Animator>();
        animator.IgnoresTimeScale = true;
        animator.Controller = new()
        {
            Name = "Globe",
            Parameters = { new(GUIGlobe3D.EnvironmentParameter, ParameterKind.Int, Default: -1) },
            Layers = { layer },
        };
        return root.Transform;

        static Condition IsEnvironment(int index) => new(GUIGlobe3D.EnvironmentParameter, Comparison.Equal, index);
    }

    /// <param name="position">Longitude and latitude.</param>
    private static AnimationClip TurnTo(string name, Vector2 position)
    {
        const float startLongitude = 150;
        return new()
        {
            Name = name,
            Length = TurnSeconds,
            Tracks =
            {
                ClipTrack.Rotation("Tilt", EaseOut(0, -position.Y), new(), new()),
                ClipTrack.Rotation("Tilt/Sphere", new(), EaseOut(startLongitude, position.X), new()),
            },
        };

        // The curve starts at 2.6 times its mean speed and then slows: from 0 to 45 degrees it
        // sets off at 2.6 * 45 / 0.9 = 130 degrees per second, against a mean of 50.
        static Curve EaseOut(float from, float to) => new(new(0, from, 0, 2.6f * (to - from) / TurnSeconds), new(TurnSeconds, to));
    }

    private static void AddPin(Widget view)
    {
        const float pulseSeconds = 1.6f;
        // The pin starts to drop at 0.75 s, just before the globe stops at 0.9 s, and lands at
        // 0.97 s.
        var marker = view.Group(Center(0, 0, 0, 0)).Named("Pin").Entering(0.22f, offset: new(0, 120), delay: TurnSeconds - 0.15f);
        // Opacity is 0 at both ends of the loop, which hides the jump of the scale from 1.2 back
        // to 0.3.
        marker
            .Sprite(ScreenSprite.Reticle, Center(0, 0, 190, 190))
            .Looping(
                pulseSeconds,
                WidgetTracks.Scale("", Curve.Linear((0, 0.3f), (pulseSeconds, 1.2f))),
                WidgetTracks.Opacity("", Curve.Linear((0, 0), (0.2f, 1), (pulseSeconds, 0)))
            );
        // Half of the height, 63, as the offset puts the pin's lower edge on the reticle's centre.
        marker.Sprite(ScreenSprite.Pin, Center(0, 63, 96, 126)).Image(ScreenIcon.Star, Top(0, 18, 58, 58));
    }
}
