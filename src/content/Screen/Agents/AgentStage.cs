/*
 * Makes the two halves of the agent display: a bundled view with the platform and a quad for the
 * agent's image, and a separate renderer resource with the camera and the parent for the
 * characters. The halves share Size, UnitsPerMetre and AimHeight, so a metre at the agent's
 * distance covers the same length on the quad as the layout assumes, and the feet meet the
 * platform. AddTo builds both and sets Platform on the way.
 */
using Talvo.Art;
using Talvo.Art.Painting;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Sprites;
using Talvo.Content.Building;
using Talvo.Content.Scenes;
using Talvo.GUI;
using Talvo.Rendering;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

/// <summary>The agents' camera, and the view that shows its image above the glowing platform.</summary>
internal sealed class AgentStage : IContentProvider
{
    public const string ViewName = "GUI_3DCharacterFull";

    /// <summary>The width and height of the view.</summary>
    public const float Size = 1440;

    /// <summary>How far the agent's feet are below the centre of the view.</summary>
    public const float FeetDrop = AimHeight * UnitsPerMetre;

    /// <summary>
    /// At 610 units per metre the view of 1440 units shows about 2.36 m.
    /// </summary>
    public const float UnitsPerMetre = 610;
    /// <summary>
    /// The height in metres at which the camera aims, and so what appears at the centre of the
    /// view. It gives a FeetDrop of 0.98 * 610, about 598 units, so the platform moves along when
    /// this value changes.
    /// </summary>
    private const float AimHeight = 0.98f;

    /// <summary>
    /// Null until AddTo has painted the sprites, so other code must let this provider finish before
    /// it reads them.
    /// </summary>
    public PlatformSprites Platform { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var view = (await content.Of<ScreenKit>()).Begin(ViewName, Size, Size);
        Platform = await content.Make("Painting the platform", () => new PlatformSprites());
        AddPlatform(view, Platform);
        AddAgentImage(view);
        content.Bundle("gui").Add(view.Object);
        content.Resources.Add(nameof(CharacterRenderer), CreateRenderer());
    }

    private static SceneObject CreateRenderer()
    {
        // The characters and the camera have separate parents under the root, so either can move
        // without the other.
        var root = SceneObject.Template(nameof(CharacterRenderer));
        var renderer = root.Add<CharacterRenderer>();
        renderer.characterParent = new SceneObject("Characters", root.Transform).Transform;
        renderer.cameraParent = new SceneObject("CameraParent", root.Transform).Transform;
        (renderer.cameraMoveCurve, renderer.cameraMoveTime) = (new(new(0, 0, 0, 2.5f), new(1, 1)), 0.35f);

        var (eye, aim) = (new Vector3(0, 1.5f, -7.7f), new Vector3(0, AimHeight, 0));
        var camera = renderer._camera = new SceneObject("Camera", renderer.cameraParent).Add<Camera>();
        camera.Transform.LocalPosition = eye;
        camera.Transform.LookAt(aim);
        // Half the view is 720 / 610 = 1.18 m and the camera stands about 7.72 m from its aim, so
        // the angle is 2 * atan(1.18 / 7.72), about 17.4 degrees. Because it is derived, the image
        // keeps its scale when the eye is moved.
        camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(Size / 2 / UnitsPerMetre / Vector3.Distance(eye, aim)));
        (camera.Clear, camera.ClearColor) = (CameraClear.Color, new(0, 0, 0, 0));
        (camera.Near, camera.Far) = (4, 12);

        // The agents' particle effects come from a pool and stay on the default layer.
        camera.LayerMask = Layers.Mask("Store3D", "Default");
        return root;
    }

    private static void AddAgentImage(Widget view)
    {
        var image = view.Group(view.Area).Named("Agent").Hidden().Add<MeshRenderer>();
        image.SharedMesh = GuiRoot.CreateQuad("screen/agent quad", Size);
        image.SharedMaterial = new(Shaders.Laser) { Name = "screen/agent" };
        var item = view.Add<GUIItem3D>();
        item.MeshRenderer = image;
        item.laserWireAnimator = view.Add<LaserWireAnimator>();
        item.laserWireAnimator.renderer = image;
    }

    private static void AddPlatform(Widget view, PlatformSprites sprites)
    {
        // Leaves a rim of 45 units around the dial on the platform's top.
        const float dialSize = 2 * PlatformSprites.TopRadius - 90;
        var platform = view.Sprite(sprites.Body, Center(0, -FeetDrop, PlatformSprites.Width, PlatformSprites.Height)).Named("Platform");
        var floor = platform.Group(platform.Area);
        // The flattening belongs to the parent, so the dial turns as a circle and is then squashed
        // to an ellipse. If the dial itself were scaled, the ellipse would turn with it.
        floor.Rect.LocalScale = new(1, PlatformSprites.Foreshortening, 1);
        floor.Sprite(sprites.Dial, Center(0, 0, dialSize, dialSize)).Spinning(degreesPerSecond: 16);
        platform.Sprite(sprites.Beam, Center(0, 560, 1100, 1200)).Shimmering(from: 1, to: 0.6f, seconds: 3.2f);
        AddSparks(platform);
    }

    /// <summary>Glints that rise from the platform's light ring, each with its own period.</summary>
    private static void AddSparks(Widget platform)
    {
        const int count = 10;
        // The fixed seed gives the same sparks in every build.
        var random = new Random(4);
        for (var i = 0; i < count; i++)
        {
            // Even sparks start on the left and odd ones on the right, 170 to 330 units from the
            // centre, which leaves the middle free for the agent.
            var x = (i % 2 == 0 ? -1 : 1) * random.Between(170, 330);
            var (seconds, size) = (random.Between(2.6f, 5.2f), random.Between(26, 48));
            // Each spark drifts outwards as it rises: one that starts at -200 ends at -260.
            var flight = ClipTrack.Position(
                "",
                Curve.Linear((0, x), (seconds, x * 1.3f)),
                Curve.Linear((0, 0), (seconds, random.Between(450, 950))),
                new()
            );
            // The opacity is 0 at both ends of the loop, so the jump back to the start cannot be
            // seen. With a period of 4 s the spark is brightest at 0.8 s, still at 0.8 opacity at
            // 2.4 s, and gone at 4 s.
            platform
                .Sprite(ScreenSprite.Sparkle, Center(x, 0, size, size))
                .Tinted(i % 3 == 0 ? ScreenColors.Gold : Color.Hex("D8FBFF"))
                .Dimmed(0)
                .Looping(
                    seconds,
                    flight,
                    WidgetTracks.Opacity("", Curve.Linear((0, 0), (0.2f * seconds, 1), (0.6f * seconds, 0.8f), (seconds, 0)))
                );
        }
    }
}
