/*
 * Makes a model, an icon and two animation clips for the three briefcases, and a view whose own
 * camera renders a model, and adds them to the gui bundle. The models share one material and the
 * same hierarchy of Hop, Case and Lid, so one pair of clips can drive them all by path. CreateView
 * sets up a small studio behind the view: a parent for the model and a camera whose angle is
 * worked out so that a metre at the aim point has a fixed size on the screen. The sound
 * synthesizer's constants set the times of the landing and the lid.
 */
using Talvo.Art.Figures;
using Talvo.Art.Gear;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Scenes;
using Talvo.GUI;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Screen.Store;

/// <summary>The mystery boxes' models and icons, and the view that renders a model.</summary>
internal sealed class BriefcaseModels : IContentProvider
{
    /// <summary>The width and height of the view.</summary>
    public const float ViewSize = 1300;

    /// <summary>How far the floor under the case is below the centre of the view.</summary>
    public const float FloorDrop = AimHeight * UnitsPerMetre;

    /// <summary>The moment of the opening clip at which the lid springs open.</summary>
    public const float LidSeconds = SoundSynthesizer.CaseLidSeconds;

    /// <summary>
    /// The scale of the rendered model at the distance of the aim point. The camera's angle and
    /// FloorDrop both depend on it, so the floor stays where FloorDrop says: 0.62 * 570 = 353.4
    /// below the centre.
    /// </summary>
    private const float UnitsPerMetre = 570;
    /// <summary>
    /// The height above the floor at which the camera looks, and so the height that appears at the
    /// centre of the view.
    /// </summary>
    private const float AimHeight = 0.62f;
    /// <summary>
    /// The paths in the clips' tracks are relative to the model's root. They must match the names
    /// that CreateModel gives its parts, or the tracks find no target.
    /// </summary>
    private const string HopPath = "Hop";
    private const string CasePath = "Hop/Case";
    private const string LidPath = "Hop/Case/Lid";

    /// <summary>
    /// Icons are painted for this list and then paired with it by position.
    /// </summary>
    private static readonly Briefcase[] Cases = [Briefcase.Common, Briefcase.Special, Briefcase.Legendary];

    /// <summary>
    /// Names the template and starts the names of its meshes, so it must differ for each look.
    /// </summary>
    public static string ModelOf(Briefcase look) => $"GUI_Lootbox_{look.Name}";

    public static string IconOf(Briefcase look) => $"icon briefcase {look.Name}";

    public async Task AddTo(ContentBuilder content)
    {
        var bundle = content.Bundle("gui");
        var material = new Material(Shaders.Figure) { Name = "Briefcase" };
        material.Values.Set("_Gloss", 0.16f);
        material.Values.Set("_RimColor", new Color(0.25f, 0.35f, 0.5f));
        // The clips are made once and added to the player of each model.
        var (jump, open) = (JumpClip(), OpenClip());
        // Zip pairs cases and icons by position and stops at the shorter list, so painting must
        // return one icon for each case, in order.
        foreach (var (look, icon) in Cases.Zip(await content.Make("Painting briefcases", Cases, look => look.PaintIcon())))
        {
            bundle.Add(Portrait.CreateSprite(IconOf(look), icon));
            var model = CreateModel(look, material);
            var player = model.Add<ClipPlayer>();
            player.Add(jump);
            player.Add(open);
            bundle.Add(model);
        }
        bundle.Add(CreateView((await content.Of<ScreenKit>()).Begin(GUIMysteryBox3D.PanelName, ViewSize, ViewSize)));
    }

    private static SceneObject CreateModel(Briefcase look, Material material)
    {
        // The clips move Hop and what is below it but not this root, so whoever places a model can
        // set the root's position freely.
        var root = SceneObject.Template(ModelOf(look));
        // The case hangs on Hop, at the root's origin, so the hop, the spin and the squash work
        // from the floor. It starts upright, turned by 90 degrees and raised by half its length
        // plus 0.02, which keeps its lower end just above the floor.
        var body = Part("Case", new SceneObject(HopPath, root.Transform).Transform, look.BuildBase());
        (body.LocalPosition, body.LocalEulerAngles) = (new(0, Briefcase.HalfLength + 0.02f, 0), new(90, 0, 0));
        // Placed in the case's own space, at one end of its length. The lid's origin is there too,
        // so the opening clip's rotation swings it about that end.
        Part("Lid", body, look.BuildLid()).LocalPosition = new(0, 0, Briefcase.HalfLength);
        return root;

        Transform Part(string name, Transform parent, Art.Modelling.MeshBuilder mesh) =>
            AddMesh(name, parent, mesh.ToMesh($"{ModelOf(look)} {name}"), material);
    }

    private static SceneObject CreateView(Widget view)
    {
        var box = view.Add<GUIMysteryBox3D>();
        box.SizeX = box.SizeY = 800;
        box.MeshRenderer = view.Group(view.Area).Named("Image").Add<MeshRenderer>();
        // The quad has the size of the view, and the camera's angle below is computed for the same
        // size, so the picture is shown at its intended scale.
        box.MeshRenderer.SharedMesh = GuiRoot.CreateQuad("screen/briefcase quad", ViewSize);
        box.MeshRenderer.SharedMaterial = new(Shaders.Laser) { Name = "screen/briefcase" };

        // The agents' camera renders the same layer, near the origin.
        var studio = new SceneObject("Studio", view.Rect) { Transform = { LocalPosition = new(0, 0, 400) } }.Transform;
        // The parent for a model. It is turned by 16 degrees so that the case is seen slightly
        // from the side.
        box.Parent = new SceneObject("Parent", studio) { Transform = { LocalEulerAngles = new(0, 16, 0) } }.Transform;

        var (eye, aim) = (new Vector3(0, 2.1f, -4.6f), new Vector3(0, AimHeight, 0));
        var camera = new SceneObject("Camera", studio).Add<Camera>();
        camera.Transform.LocalPosition = eye;
        // The target is a position in the world, so the studio's position is added. The camera's
        // own position must be set first, because the direction depends on it.
        camera.Transform.LookAt(studio.Position + aim);
        // Half the view is 650 / 570 = 1.14 metres at the aim point, which is about 4.83 from the
        // eye. The arctangent of their ratio is about 13.3 degrees, and doubled it gives a field
        // of view of about 26.6. Moving the eye changes the perspective but keeps the size at the
        // aim point.
        camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(ViewSize / 2 / UnitsPerMetre / Vector3.Distance(eye, aim)));
        (camera.Clear, camera.ClearColor) = (CameraClear.Color, new(0, 0, 0, 0));
        (camera.Near, camera.Far, camera.LayerMask) = (2, 8, Layers.Mask("Store3D"));
        box.CameraSpriteRenderer = camera.SceneObject.Add<CameraSpriteRenderer>();
        return view.Object;
    }

    /// <summary>A crouch, a hop with a wiggle, and a landing. It suits the closed and the open case.</summary>
    private static AnimationClip JumpClip() =>
        new()
        {
            Name = GUIAnimationStrings.LOOTBOX_JUMP,
            Length = 1,
            Tracks =
            {
                ClipTrack.Position(HopPath, new(), Leap(start: 0.2f, end: 0.66f, height: 0.26f), new()),
                ClipTrack.Rotation(
                    HopPath,
                    new(),
                    Curve.Smooth((0.2f, 0), (0.42f, -14), (0.66f, 0)),
                    Curve.Smooth((0.2f, 0), (0.34f, 6), (0.52f, -5), (0.66f, 0))
                ),
                Squash((0, 1), (0.16f, 0.84f), (0.28f, 1.12f), (0.5f, 1), (0.64f, 1.04f), (0.72f, 0.87f), (0.86f, 1.04f), (1, 1)),
            },
        };

    /// <summary>The case rattles, leaps with a spin, lands flat, and its lid springs open.</summary>
    private static AnimationClip OpenClip()
    {
        // Until this moment the case only rattles and crouches. Height, spin and the turn from
        // upright to flat all start here.
        const float takeOff = 0.5f;
        // Landing and lid follow the constants of the sound, so picture and sound stay together.
        // The squash keys below are in time order only while the landing is later than 0.8 seconds
        // and the lid opens more than 0.24 seconds after it.
        const float landing = SoundSynthesizer.CaseLandingSeconds;
        // In flight the case turns from 90 degrees to 0, and its centre sinks from half its length
        // to half its thickness, so it ends flat just above the floor. The turn is done 0.1
        // seconds before the landing. The spin ends at -360, a full turn, so the case faces the
        // way it did before. The lid swings to 122 degrees, falls back to 98 and rests at 106
        // exactly when the clip ends.
        return new()
        {
            Name = GUIAnimationStrings.LOOTBOX_OPEN,
            Length = LidSeconds + 0.5f,
            Tracks =
            {
                ClipTrack.Position(HopPath, new(), Leap(takeOff, landing, height: 0.55f), new()),
                ClipTrack.Rotation(
                    HopPath,
                    new(),
                    Curve.Smooth((takeOff, 0), (takeOff + 0.25f, -230), (landing, -360)),
                    Curve.Smooth((0, 0), (0.07f, 3), (0.14f, -4), (0.21f, 5), (0.28f, -6), (0.35f, 7), (0.42f, -5), (takeOff, 0))
                ),
                Squash(
                    (0, 1),
                    (0.44f, 0.8f),
                    (0.58f, 1.15f),
                    (0.8f, 1),
                    (landing, 1),
                    (landing + 0.08f, 0.72f),
                    (landing + 0.2f, 1.02f),
                    (LidSeconds - 0.04f, 0.8f),
                    (LidSeconds + 0.08f, 1.12f),
                    (LidSeconds + 0.25f, 1)
                ),
                ClipTrack.Position(
                    CasePath,
                    new(),
                    Curve.Linear((takeOff, Briefcase.HalfLength + 0.02f), (landing, Briefcase.HalfThickness + 0.02f)),
                    new()
                ),
                ClipTrack.Rotation(CasePath, Curve.Linear((takeOff, 90), (landing - 0.1f, 0)), new(), new()),
                ClipTrack.Rotation(
                    LidPath,
                    Curve.Smooth((LidSeconds, 0), (LidSeconds + 0.14f, 122), (LidSeconds + 0.3f, 98), (LidSeconds + 0.5f, 106)),
                    new(),
                    new()
                ),
            },
        };
    }

    /// <summary>Returns the parabolic height curve of a jump.</summary>
    private static Curve Leap(float start, float end, float height)
    {
        // The slope at which a parabola that reaches the height halfway must start. For a hop of
        // 0.26 from 0.2 to 0.66 seconds it is 4 * 0.26 / 0.46, about 2.26 per second, and the top
        // comes at 0.43.
        var speed = 4 * height / (end - start);
        // The curve leaves the first key with the speed and meets the second with its negative,
        // which makes the cubic between them an exact parabola. The outer slopes are 0, since the
        // case stands on the floor before and after. The end must be later than the start.
        return new(new(start, 0, 0, speed), new(end, 0, -speed, 0));
    }

    /// <summary>Returns a squash-and-stretch track: the width shrinks as the height grows, and vice versa.</summary>
    private static ClipTrack Squash(params (float At, float Height)[] keys)
    {
        // The width changes by half as much as the height, in the other direction: a height of
        // 0.84 gives a width of 1.08, and 1.12 gives 0.94. A height of 1 leaves the width at 1.
        var width = Curve.Smooth([.. keys.Select(key => (key.At, 1 + (1 - key.Height) / 2))]);
        // The same width curve serves x and z, so the case swells evenly to the sides. The track
        // scales Hop, whose origin is on the floor, so the case is pressed towards the floor and
        // not towards its middle.
        return ClipTrack.Of<Transform>(HopPath, nameof(Transform.LocalScale), width, Curve.Smooth(keys), width);
    }
}
