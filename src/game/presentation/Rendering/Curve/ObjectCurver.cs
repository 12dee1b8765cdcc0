/*
 * Looks up the curve, main camera and scheduler once at start, then on each tick places Target at
 * the curved version of this object's own position.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>Moves a target without a curving shader to where the curved world displays this object.</summary>
public class ObjectCurver : Script, IUpdatable
{
    public SceneObject? Target;

    private FrameScheduler? _scheduler;
    private ShaderCurve? _curve;
    private Transform? _camera;

    protected override void OnStart()
    {
        _curve = ServiceLocator.Find<ShaderCurve>();
        // Flattens the shared curve for all its users, not just for this object.
        _curve?.SetOffsets(0, 0, 0);
        _camera = Camera.Main?.Transform;
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.Schedule(this);
    }

    protected override void OnDestroyed() => _scheduler?.Unschedule(this);

    public void Tick(float dt)
    {
        // Target should be another object, because moving this one would add the curve again on
        // the next tick.
        if (_curve is not null && _camera.Exists() && Target.Exists())
            Target.Transform.Position = _curve.GetCurvedPosition(Transform.Position, _camera.Position);
    }
}
