using System.Numerics;
using Stage;
using Talvo.Effects;

namespace Talvo.Track;

/// <content>The obstacle's view for each state. The normal view is the root; the others are instantiated on demand.</content>
public partial class LaneObjectObstacle
{
    public SceneObject? ViewFrozen;
    public SceneObject? ViewBroken;
    public SceneObject? ViewBossHit;

    /// <summary>The frozen view has a <see cref="FrozenObstacle"/>.</summary>
    [Authored]
    internal bool _hasFrozenObstacleScript;

    /// <summary>Whether the frozen view copies the pose of <see cref="_clipToSyncOnFreeze"/>.</summary>
    [Authored]
    internal bool _syncFrozenAnim;

    [Authored]
    internal ClipPlayer? _animationToSyncOnFreeze;

    [Authored]
    internal AnimationClip? _clipToSyncOnFreeze;

    private SceneObject? _otherView;

    public State ObstacleState { get; set; }

    /// <summary>Frees the broken or frozen view; the next activation shows the normal one.</summary>
    public override void Deactivate()
    {
        base.Deactivate();
        Objects.Destroy(_otherView);
    }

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

    /// <summary>Shows the flying pieces, but plays neither the particles nor the sound of breaking.</summary>
    public void BreakSilently()
    {
        SwitchState(State.Broken);
        _otherView?.Get<FxEventManager>()?.Suspend(true);
    }

    private void SetView()
    {
        Objects.Destroy(_otherView);
        _otherView = ObstacleState switch
        {
            State.Frozen => InstantiateView(ViewFrozen),
            State.Broken => InstantiateView(ViewBroken),
            State.BossHit => InstantiateView(ViewBossHit),
            _ => null,
        };
        if (ObstacleState == State.Frozen && _hasFrozenObstacleScript && _otherView?.Get<FrozenObstacle>() is { } frozen)
            Freeze(frozen);
        if (Root is not null)
            Root.IsActive = ObstacleState == State.Normal;
        _fxManager =
            _otherView?.GetInChildren<FxEventManager>(includeInactive: true)
            ?? SceneObject.GetInChildren<FxEventManager>(includeInactive: true);
    }

    private void Freeze(FrozenObstacle frozen)
    {
        if (_syncFrozenAnim && _animationToSyncOnFreeze.Exists() && _clipToSyncOnFreeze.Exists())
            frozen.SyncAnimation(_animationToSyncOnFreeze, _clipToSyncOnFreeze);
        if (!frozen.UseFrozenColldiders)
            return;
        frozen.SetLaneObjectColliderTarget(this);
        SetCollidersEnabled(false);
    }

    private SceneObject? InstantiateView(SceneObject? template)
    {
        if (!template.Exists())
            return null;
        var view = Objects.Instantiate(template, Transform);
        view.Transform.LocalPosition = Vector3.Zero;
        view.Transform.LocalRotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        return view;
    }
}
