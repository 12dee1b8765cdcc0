using Stage;

namespace Talvo.Cameras;

/// <summary>A virtual camera that takes over for one boss attack or hit.</summary>
public class ActionCamera : Script
{
    private static readonly int _action = Animator.Hash("Action");
    private static readonly int _idle = Animator.Hash("Idle");

    [Authored]
    internal BlendStyle _blendStyle;

    /// <summary>Seconds.</summary>
    [Authored]
    internal float _blendTime;

    private Animator _animator = null!;
    private CameraManagerBase _cameraManager = null!;

    public void SetCameraManager(CameraManagerBase cameraManager) => _cameraManager = cameraManager;

    /// <summary>Completes when the blend has finished and the action animation starts.</summary>
    public async Task EnableCamera()
    {
        _cameraManager.SetBlendMode(_blendStyle, _blendTime);
        SceneObject.Get<VirtualCamera>()?.Far = _cameraManager.Camera.Far;
        SceneObject.IsActive = true;
        _animator.Play(_idle);
        if (_blendStyle != BlendStyle.Cut)
            await Wait.Seconds(_blendTime);
        if (_animator.Exists())
            _animator.Play(_action);
    }

    /// <summary>Completes when the blend back has finished.</summary>
    public async Task DisableCamera()
    {
        SceneObject.IsActive = false;
        if (_blendStyle != BlendStyle.Cut)
            await Wait.Seconds(_blendTime);
        _cameraManager.ResetBlendMode();
    }

    protected override void OnAwake() => _animator = SceneObject.Get<Animator>()!;
}
