using Stage;
using Talvo.Data;

namespace Talvo.Track;

/// <summary>A lane object that blocks or redirects the runner.</summary>
public partial class LaneObjectObstacle : LaneObjectBase
{
    public bool IsFreezable;
    public bool IsBreakable;

    /// <summary>Whether a sliding runner kicks it away.</summary>
    public bool IsSlideKickable;
    public bool IsDrone;
    public bool IsEnemy;
    public bool DeactivateCollidersOnFreeze;

    /// <summary>Whether a boss can hit it.</summary>
    public bool IsBossTarget;
    public bool IsBouncy = true;
    public ObstacleObjectType ObstacleType;
    public DeathAnimation DeathAnimationType = DeathAnimation.DeathAvoid;

    /// <summary>The aim point.</summary>
    public Transform? Target;

    private readonly Dictionary<Collider, LaneObjectObstacleCollision> _collisions = [];

    public override LaneObjectType Type => LaneObjectType.Obstacle;

    /// <summary>True once the runner has slid under it, which counts once although the freeze gun also reports a contact.</summary>
    public bool IsSlidUnder { get; set; }

    public bool IsRampUp => ObstacleType == ObstacleObjectType.RampUp;

    public override void Init()
    {
        base.Init();
        foreach (var collider in Colliders)
            if (collider.SceneObject.Get<LaneObjectObstacleCustomCollider>() is { } custom)
                _collisions[collider] = custom.GetCollision(collider);
    }

    public override void Activate()
    {
        SwitchState(State.Normal);
        _ending = Ending.None;
        IsSlidUnder = false;
        base.Activate();
    }

    /// <summary>Returns the collision settings of one of the obstacle's colliders.</summary>
    public LaneObjectObstacleCollision GetCollision(Collider collider) =>
        _collisions.TryGetValue(collider, out var custom) ? custom : new(IsBouncy, ObstacleType, DeathAnimationType, collider, false);

    public bool IsRamp() => IsUnDestroyableRamp() || ObstacleType == ObstacleObjectType.AvoidRampLoop;

    public bool IsUnDestroyableRamp() =>
        ObstacleType is ObstacleObjectType.RampUp or ObstacleObjectType.RampDown or ObstacleObjectType.RampLoop;
}
