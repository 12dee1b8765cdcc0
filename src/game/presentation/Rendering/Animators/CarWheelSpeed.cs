using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>Turns a wheel or an axle, in its shader, by the distance that it travels.</summary>
public sealed class CarWheelSpeed : Script, IUpdatable
{
    private static readonly ShaderId _propertyID = "_Rotation";

    public float wheelRadius = 0.36f;

    private FrameScheduler? _scheduler;
    private Renderer _renderer = null!;
    private Vector3 _prevPos;

    /// <summary>In radians; it decreases as the wheel rolls.</summary>
    private float _rotation;

    public void Tick(float dt)
    {
        if (!_renderer.IsVisible)
            return;
        var position = Transform.Position;
        var moved = Vector3.Abs(position - _prevPos);
        _rotation -= (moved.X + moved.Z) / wheelRadius;
        _renderer.Overrides.Set(_propertyID, _rotation);
        _prevPos = position;
    }

    protected override void OnStart()
    {
        _renderer = SceneObject.Get<Renderer>()!;
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.Schedule(this);
    }

    protected override void OnDestroyed() => _scheduler?.Unschedule(this);
}
