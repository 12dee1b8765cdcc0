/*
 * Creates one instance per camera template and selects among them by id. AddVirtualCameras has to
 * run before the first switch, since EnableVirtualCamera only searches the existing instances.
 * Switching changes priorities and enables scripts, while the rig's default blend, set beforehand,
 * decides how the view moves over. The active camera and its binder are kept in fields because
 * FindTarget reads them to place the shared target.
 */
using Stage;

namespace Talvo.Cameras;

/// <content>Creates the run's virtual cameras and switches between them.</content>
public partial class CameraManagerBase
{
    /// <summary>
    /// The run and flight cameras are added for each run, the vehicle and boss cameras only if the
    /// level data enables them.
    /// </summary>
    private const uint RunCamera = 0;
    private const uint VehicleCamera = 1;
    private const uint BossCamera = 2;
    private const uint FlyCamera = 3;

    private readonly OrderedDictionary<uint, VirtualCamera> _virtualCameras = [];
    /// <summary>
    /// Keeps the last activated camera when an unknown id is passed, so FindTarget still has a
    /// position to read.
    /// </summary>
    private VirtualCamera _activeCamera = null!;
    /// <summary>
    /// Null if the camera has no binder; FindTarget then uses DefaultOffset.
    /// </summary>
    private VirtualCameraBinder? _activeBinder;

    /// <summary>The event node of the active virtual camera.</summary>
    public CameraEventNode CameraEventNode { get; private set; } = null!;

    /// <summary>An unknown id disables all virtual cameras.</summary>
    public void EnableVirtualCamera(uint uid)
    {
        // Visits every camera, so that the previous one loses its priority. With id 2, the boss
        // camera gets priority 1 and the rest get 0.
        foreach (var (id, camera) in _virtualCameras)
        {
            // This also brings back an object that DisableVirtualCameras switched off.
            if (id == uid)
                Activate(camera);
            SetVirtualCameraComponentsActive(camera, id == uid);
        }
    }

    public void EnadbleDefaultCamera() => EnableVirtualCamera(RunCamera);

    public void SwitchToNormalMode() => EnableVirtualCamera(RunCamera);

    public void SwitchToBossFight() => EnableVirtualCamera(BossCamera);

    public void SwitchToVehicleMode()
    {
        // Has to come before the switch, or a blend left as the default would apply to it.
        SetBlendMode(BlendStyle.Cut, 0);
        EnableVirtualCamera(VehicleCamera);
    }

    public Task SwitchToFlyMode() => BlendTo(FlyCamera, BlendStyle.EaseIn, 2);

    public Task SwitchBackFromFlyMode() => BlendTo(RunCamera, BlendStyle.EaseInOut, 1);

    /// <summary>Sets the blend for all later camera switches; the time is in seconds.</summary>
    public void SetBlendMode(BlendStyle style, float blendTime) => (_rig.DefaultBlend, _rig.DefaultBlendTime) = (style, blendTime);

    public void ResetBlendMode() => _rig.DefaultBlend = BlendStyle.Cut;

    /// <summary>
    /// Deactivates the whole objects, whereas EnableVirtualCamera only lowers priorities and
    /// disables scripts. The active camera field stays unchanged.
    /// </summary>
    public void DisableVirtualCameras()
    {
        foreach (var camera in _virtualCameras.Values)
            if (camera.Exists())
                camera.SceneObject.IsActive = false;
    }

    /// <summary>A blend in progress keeps its style when the default is reset.</summary>
    private async Task BlendTo(uint camera, BlendStyle style, float blendTime)
    {
        SetBlendMode(style, blendTime);
        EnableVirtualCamera(camera);
        // The wait is one second whatever the blend time. The flight blend takes 2 seconds, so its
        // task completes halfway through; the 1-second blend back ends together with its task.
        await Wait.Seconds(1);
        ResetBlendMode();
    }

    private void AddVirtualCameras()
    {
        Add(RunCamera, _gameData.LevelData.Camera!);
        if (_gameData.VehicleGameModeData.IsVehicleModeEnabled)
            Add(VehicleCamera, _gameData.VehicleGameModeData.Camera!);
        if (_gameData.BossMode.HasBossFight)
            Add(BossCamera, _gameData.BossMode.IngameCamera!);
        Add(FlyCamera, _gameData.FlyModeCamera!);

        SetFarDistance();

        void Add(uint id, VirtualCamera template)
        {
            // Character and lane follower are the same target here, the one that OnUpdate moves.
            var camera = AddVirtualCamera(id, template, _characterTarget, _characterTarget);
            // Every template needs a CameraEventNode; without one this line throws.
            camera.SceneObject.Get<CameraEventNode>()!.NeedCharacterFollow.AddListener(SetFullCharacterFollow);
        }
    }

    /// <summary>
    /// Parents the instance to the root, so destroying the root in Destroy removes it too. A
    /// repeated id makes the dictionary throw.
    /// </summary>
    private VirtualCamera AddVirtualCamera(uint id, VirtualCamera template, Transform character, Transform laneFollower)
    {
        var camera = Objects.Instantiate(template, _root);
        camera.SceneObject.Get<VirtualCameraBinder>()?.Bind(character, laneFollower);
        _virtualCameras.Add(id, camera);
        return camera;
    }

    /// <summary>Moods can change the far clip distance during a run.</summary>
    private void SetFarDistance()
    {
        var far = _qualityManager.GetAdjustedFarClipPlane();
        foreach (var camera in _virtualCameras.Values)
            camera.Far = far;
    }

    private void Activate(VirtualCamera camera)
    {
        camera.SceneObject.IsActive = true;
        _activeCamera = camera;
        _activeBinder = camera.SceneObject.Get<VirtualCameraBinder>();
        CameraEventNode = camera.SceneObject.Get<CameraEventNode>()!;
    }

    /// <summary>The animator keeps running in both cases.</summary>
    private static void SetVirtualCameraComponentsActive(VirtualCamera camera, bool active)
    {
        camera.Priority = active ? 1 : 0;
        // Disabling the event node also ends a victory move in progress, because its wait loops
        // check IsActiveAndEnabled.
        foreach (var component in camera.SceneObject.Components)
            if (component is Script script)
                script.Enabled = active;
    }
}
