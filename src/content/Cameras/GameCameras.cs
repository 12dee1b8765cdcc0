/*
 * Builds the run's rendering camera, a sky dome and four virtual cameras as templates, and puts
 * them in the "common" bundle. AddTo drives everything: it first equips the rendering camera, then
 * has CreateVirtualCamera make the cameras for running, flying, riding and boss fights, which
 * differ only in name, eye and aim. The four share one animator controller and the two noise
 * profiles. The camera moves themselves come from CameraMoves, whose clips animate the components
 * that CreateVirtualCamera adds here.
 */
using Talvo.Cameras;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Rendering;
using Talvo.Timing;
using static Talvo.Cameras.CameraEventNode.ECharacterAction;
using static Talvo.Cameras.VirtualCameraBinder;

namespace Talvo.Content.Cameras;

/// <summary>The run's camera and the virtual cameras that drive it.</summary>
internal sealed class GameCameras : IContentProvider
{
    public const string BossCamera = "general_BossCam";

    /// <summary>The run camera's position and aim point, relative to a runner in the middle lane.</summary>
    public static readonly (Vector3 Eye, Vector3 Aim) OnFoot = (new(0, 3.35f, -5.7f), new(0, 1.15f, 6));

    /// <inheritdoc cref="OnFoot"/>
    public static readonly (Vector3 Eye, Vector3 Aim) InVehicle = (new(0, 3.9f, -7), new(0, 0.9f, 6));

    /// <inheritdoc cref="OnFoot"/>
    public static readonly (Vector3 Eye, Vector3 Aim) InBossFight = (new(0, 3.05f, -6.3f), new(0, 1.75f, 6));

    /// <summary>Gentle handheld sway.</summary>
    private readonly NoiseProfile _calm = new()
    {
        Name = "Calm",
        Position = { new(0.8f, new(0.03f, 0.02f, 0)) },
        Direction = { new(0.6f, new(0.15f, 0.15f, 0.2f)) },
    };
    /// <summary>
    /// Fast, small shaking for the moves that have Shake in a keyframe. Their clips animate
    /// AmplitudeGain, with peaks from 1 in SpeedUp to 9 in CarModeCrash, so a change here affects
    /// all of those moves at once.
    /// </summary>
    private readonly NoiseProfile _jolt = new()
    {
        Name = "Jolt",
        Position = { new(9, new(0.012f, 0.016f, 0)) },
        Direction = { new(8, new(0.07f, 0.07f, 0.14f)) },
    };

    /// <summary>The rendering camera, with its post-processing components.</summary>
    public SceneObject Camera { get; } = SceneObject.Template("Camera");
    /// <summary>
    /// Null until AddTo has created it, unlike Camera, which exists from construction but gets its
    /// components only in AddTo.
    /// </summary>
    public SceneObject RunCamera { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        AddCamera();
        var animator = CameraAnimator.Make();
        RunCamera = CreateVirtualCamera("general_IngameCam", OnFoot.Eye, OnFoot.Aim, animator);
        var flightCamera = CreateVirtualCamera("general_FlyCam", new(0, 3, -6.2f), new(0, 0.6f, 6), animator);
        // VehicleCatalog references this camera by the same literal name, so both must be renamed
        // together.
        var rideCamera = CreateVirtualCamera("general_VehicleCam", InVehicle.Eye, InVehicle.Aim, animator);
        var bossCamera = CreateVirtualCamera(BossCamera, InBossFight.Eye, InBossFight.Aim, animator);
        var sky = SceneObject.Template("Skydome");
        sky.Add<Skydome>();
        (await content.Of<LaneObjectMaterials>()).AddLampPulse(sky);
        foreach (var template in (SceneObject[])[Camera, sky, RunCamera, flightCamera, rideCamera, bossCamera])
            content.Bundle("common").Add(template);
    }

    private void AddCamera()
    {
        // The layer mask is inverted: the camera draws all layers except the four named.
        var camera = Camera.Add<Camera>();
        (camera.Near, camera.LayerMask) = (0.1f, ~Layers.Mask("Distortion", "GUI", "GUI3D", "Store3D"));
        Camera.Add<CameraRig>();
        Camera.Add<TalvoPostEffect>();
        var grading = Camera.Add<ColorGradingPass>();
        grading.Material = new(Shaders.Final) { Name = "Finish" };
        grading.OutlineMaterial = new(Shaders.FinalOutline) { Name = "Finish with outline" };
    }

    /// <summary>Both offsets are relative to the camera target, which follows half of the runner's lateral and vertical movement.</summary>
    private SceneObject CreateVirtualCamera(string name, Vector3 eye, Vector3 aim, AnimatorController animator)
    {
        var template = SceneObject.Template(name);
        var camera = template.Add<VirtualCamera>();
        (camera.FollowOffset, camera.TrackedObjectOffset) = (eye, aim);
        (camera.Damping, camera.AimDamping, camera.YawDamping) = (new(0.35f, 0.45f, 0), new(0.35f, 0.45f, 0), 0.4f);
        camera.Noise = _calm;

        var binder = template.Add<VirtualCameraBinder>();
        // Position and aim follow the same object, so the eye and aim offsets share one origin.
        binder.Follow = binder.LookAt = BindObject.Character;
        // CameraMove.ToClip writes Active and TimeScale tracks for this component; without it,
        // slow motion such as Victory's 0.4 would have nothing to act on.
        template.Add<AnimationTimeManipulator>();
        template.Add<Animator>().Controller = animator;
        // Idle gets the calm sway, and each move in CameraMoves.All with a Shake above 0 gets the
        // jolt. Land qualifies with 1.5, while Jump has no Shake and so gets no entry. A move that
        // gains its first Shake keyframe is picked up here without further changes.
        template.Add<CameraEventNode>().Actions =
        [
            new() { Action = Idle, NoiseProfile = _calm },
            .. from move in CameraMoves.All
            where move.Keyframes.Any(point => point.Shake > 0)
            select new CameraEventNode.CharacterAction { Action = move.Action, NoiseProfile = _jolt },
        ];
        return template;
    }
}
