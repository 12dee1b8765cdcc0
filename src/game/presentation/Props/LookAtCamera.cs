using System.Numerics;
using Korvat.Core;
using Stage;
using Talvo.Rendering;

namespace Korvat.Util;

/// <summary>Turns a billboard towards the camera and hides it beyond a maximum distance.</summary>
public class LookAtCamera : Script, IUpdatable
{
    /// <summary>If set, the billboard stays between this transform and the camera, at its initial distance from the transform.</summary>
    public Transform? relativeTo;
    public float maxViewDistance = 50;

    private FrameScheduler? _scheduler;
    private Renderer? _renderer;
    private Transform? _camera;
    private float _offset;

    public void Tick(float dt)
    {
        if (!_camera.Exists())
            return;
        var isVisible = Vector3.DistanceSquared(Transform.Position, _camera.Position) < maxViewDistance * maxViewDistance;
        if (_renderer is not null)
            _renderer.Enabled = isVisible;
        if (!isVisible)
            return;
        if (relativeTo.Exists())
            Transform.Position = Geometry.MoveTowards(relativeTo.Position, _camera.Position, _offset);
        Transform.LookAt(_camera.Position);
    }

    protected override void OnAwake()
    {
        _scheduler = ServiceLocator.GetOrBind<FrameScheduler>();
        _renderer = SceneObject.Get<Renderer>();
    }

    protected override void OnEnabled() => _scheduler?.Schedule(this);

    protected override void OnStart()
    {
        _camera = (ServiceLocator.Find<QualityManager>()?.GetGameCamera() ?? Camera.Main)?.Transform;
        if (relativeTo.Exists())
            _offset = Vector3.Distance(Transform.Position, relativeTo.Position);
    }

    protected override void OnDisabled() => _scheduler?.Unschedule(this);
}
