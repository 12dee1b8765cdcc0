using System.Numerics;
using Korvat.Core.Modular;
using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Rendering;
using Talvo.Track;

namespace Talvo.Cameras;

/// <summary>
/// Manages the run's camera, which renders the view of the active virtual camera. All virtual cameras follow a target that moves between
/// the centre of the road and the runner.
/// </summary>
public partial class CameraManagerBase : IModule, ICameraManager
{
    /// <summary>Without a binder, the target follows half of the runner's offset.</summary>
    private const float DefaultOffset = 0.5f;
    private const float CorrectionSpeed = 0.5f;

    /// <summary>
    /// A longer move in one frame means that the track was rebuilt; the cameras cut instead of gliding through the scenery.
    /// </summary>
    private const float TeleportDistance = 20;

    [Inject]
    internal IQualityManager _qualityManager = null!;

    [Inject]
    internal AssetManager _assetManager = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    [Inject]
    internal InGameData _gameData = null!;

    private Transform _root = null!;
    private Transform _characterTarget = null!;
    private CameraRig _rig = null!;
    private Skydome? _skydome;
    private float _horizontalCorrection;
    private bool _isFullCharacterFollow;

    static CameraManagerBase() => GameService.OnWillRestartApp.AddListener(() => Instance = null);

    /// <summary>The manager of the most recently started run.</summary>
    public static CameraManagerBase? Instance { get; private set; }

    public Camera Camera { get; private set; } = null!;

    /// <summary>While true, the target moves towards the runner's lane; used in bends.</summary>
    public bool LerpOffset { get; set; }

    public void Init()
    {
        Instance = this;
        SetupCamera();
        SetupSkydome();
        AddVirtualCameras();
        EnadbleDefaultCamera();
    }

    /// <summary>Moves the target with the runner. Does nothing while the runner is not on a road.</summary>
    public void OnUpdate(float deltaTime)
    {
        if (!_characterManager.PathTransform.Road.Exists())
            return;
        CameraShake.Instance.Update(_characterManager.Speed, deltaTime);
        SetFarDistance();

        var target = FindTarget(deltaTime);
        if (Vector3.Distance(_characterTarget.Position, target.Position) > TeleportDistance)
        {
            // The trigger at the end of a bend resets these values, but a vehicle ride can end before the runner reaches it.
            (LerpOffset, _horizontalCorrection) = (false, 0);
            target = FindTarget(deltaTime);
            SnapCameras();
        }
        _characterTarget.SetPose(target.Position, target.Rotation);
    }

    public void Destroy()
    {
        _virtualCameras.Clear();
        Objects.Destroy(_root.SceneObject);
        Objects.Destroy(_skydome?.SceneObject);
    }

    /// <summary>Makes the target follow the runner's position exactly.</summary>
    public void SetFullCharacterFollow(bool follow) => _isFullCharacterFollow = follow;

    public void SetRigIgnoreTimescale(bool ignore) => _rig.IgnoresTimeScale = ignore;

    /// <summary>Makes the cameras skip their damping in the next frame.</summary>
    public void SnapCameras()
    {
        foreach (var camera in _virtualCameras.Values)
            camera.Snap();
    }

    private SimpleTransform FindTarget(float deltaTime)
    {
        var (horizontal, vertical) = (1f, 1f);
        if (!_isFullCharacterFollow)
        {
            horizontal = _activeBinder?.HorizontalOffset ?? DefaultOffset;
            vertical = _activeBinder?.VerticalOffset ?? DefaultOffset;
            _horizontalCorrection = LerpOffset
                ? MathF.Min(_horizontalCorrection + deltaTime * CorrectionSpeed, 1 - horizontal)
                : Geometry.Lerp(_horizontalCorrection, 0, deltaTime * CorrectionSpeed);
            horizontal += _horizontalCorrection;
        }
        _characterManager.GetCameraTargetTransform(horizontal, vertical, out var target, _activeCamera.Transform.Position);
        return target;
    }

    private void SetupCamera()
    {
        _root = new SceneObject("CameraManager").Transform;
        var template = _assetManager.LoadAsset<Camera>(GeneralAssetData.GetData().DefaultIngameCamera)!;
        Camera = Objects.Instantiate(template, _root);
        _characterTarget = new SceneObject("CharacterTarget", _root).Transform;
        _rig = Camera.SceneObject.Get<CameraRig>()!;
    }

    private void SetupSkydome()
    {
        _skydome = Objects.Instantiate(_assetManager.LoadAsset<Skydome>(GeneralAssetData.GetData().Skydome)!);
        _skydome.TargetCamera = Camera;
    }
}
