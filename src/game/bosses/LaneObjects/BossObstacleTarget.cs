using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>Makes an obstacle a target for the boss. A hit switches it to <see cref="LaneObjectObstacle.State.BossHit"/>.</summary>
public class BossObstacleTarget : Script, WeaponTarget
{
    /// <summary>Defaults to the obstacle's origin.</summary>
    [Authored]
    internal Transform? _target;

    private LaneObjectObstacle _lob = null!;

    public Action<WeaponControl>? OnHit { get; set; }
    public Transform TargetTransform => _target ?? Transform;

    public void ApplyHit(WeaponControl weapon) => _lob.SwitchState(LaneObjectObstacle.State.BossHit);

    protected override void OnStart()
    {
        _lob = SceneObject.Get<LaneObjectObstacle>()!;
        OnHit = ApplyHit;
    }
}
