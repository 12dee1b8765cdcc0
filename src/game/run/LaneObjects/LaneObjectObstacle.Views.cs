using System.Numerics;
using Stage;
using Talvo.Effects;

namespace Talvo.Track;

/// <summary>What is seen of an obstacle in its states. The normal view is its root; the others are made when they are needed.</summary>
public partial class LaneObjectObstacle
{
    public SceneObject? ViewFrozen;
    public SceneObject? ViewBroken;
    public SceneObject? ViewBossHit;

    private SceneObject? _otherView;

    public State ObstacleState { get; private set; }

    public void SwitchState(State state)
    {
        if (ObstacleState == state)
            return;
        ObstacleState = state;
        if (state == State.Normal)
            SetCollidersEnabled(true);
        else if (state == State.Broken || (state == State.Frozen && DeactivateCollidersOnFreeze))
            SetCollidersEnabled(false);
        SetView();
    }

    private void SetView()
    {
        Objects.Destroy(_otherView);
        _otherView = ObstacleState switch
        {
            State.Frozen => Show(ViewFrozen),
            State.Broken => Show(ViewBroken),
            State.BossHit => Show(ViewBossHit),
            _ => null,
        };
        if (Root is not null)
            Root.IsActive = ObstacleState == State.Normal;
        if ((_otherView ?? Root)?.GetBelow<FxEventManager>(includeInactive: true) is { } effects)
            _fxManager = effects;
    }

    private SceneObject? Show(SceneObject? template)
    {
        if (!template.Exists())
            return null;
        var view = Objects.Copy(template, Transform);
        view.Transform.LocalPosition = Vector3.Zero;
        view.Transform.LocalRotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        return view;
    }
}
