using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Obstacle collision handling.</content>
public partial class TalvoCharacterControl
{
    private const float HitCastDistance = 1;

    /// <summary>Seconds between the end of the slide state and the moment when the animation begins to stand up.</summary>
    private const float RisingDelay = 0.08f;
    private static readonly int LaneObjectLayer = Layers.Mask("LaneObject");

    /// <summary>Offset from the feet to the body's centre; also half the body's height.</summary>
    private static readonly Vector3 BodyCenter = new(0, 0.8f, 0);

    private readonly Queue<CharacterCollision> _lastCollisions = new(10);
    private ObstacleCollisionResolver _collisionResolver = null!;
    private LaneObjectObstacle? _lastRunThrough;
    private double _slideEndTime;

    /// <summary>Distance moved along the track in the last frame.</summary>
    private float lastDistanceDelta;

    /// <summary>The obstacle that the runner has jumped over in this frame. At low frame rates, they can also collide in this frame.</summary>
    public LaneObjectObstacle? ClearedObstacle { get; set; }

    /// <summary>True during the first half of a jump. A jump that starts late still clears a barrier, although the feet brush it.</summary>
    private bool IsRising => IsJumping && CharacterTransform.LocalPosition.Y > prevLocalPos.Y;

    public void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision) =>
        _lastCollisions.Enqueue(new(obstacle, collision));

    /// <summary>
    /// Resolves the queued collisions against the states that were active at the start of the frame. The slide state is
    /// extended by <see cref="RisingDelay"/>.
    /// </summary>
    public void UpdateCollisions()
    {
        var states = CharacterStates;
        if (_actualVerticalState is StateRun && Clock.Time - Clock.Delta - _slideEndTime < RisingDelay)
            states |= CharacterStateType.Slide;
        for (var i = _lastCollisions.Count; i > 0; i--)
        {
            var (obstacle, collision) = _lastCollisions.Dequeue();
            var result = ResolveCollision(obstacle, collision, states);
            if (!result.IsResolved)
                continue;
            if (result.KillCharacter)
            {
                Die((int)result.DeathType);
                PathTransform.Move(-lastDistanceDelta);
            }
            else if (result.RequestedStateChange != CharacterStateType.None)
                SwitchState(result.RequestedStateChange, result.CharacterStateParam);
        }
        ClearedObstacle = null;
    }

    public CharacterObstacleCollisionResult ResolveCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        CharacterStateType stateTypes
    )
    {
        if (_died)
            return CharacterObstacleCollisionResult.ResolvedCollision;
        var offset = GetHitOffset(collision.Collider);
        var isSolidRamp = obstacle.IsUnDestroyableRamp();
        if (!isSolidRamp && ByType() is { IsResolved: true } byType)
            return byType;
        if (obstacle.ObstacleState == LaneObjectObstacle.State.Frozen && ByState() is { IsResolved: true } byState)
            return byState;
        if (_dashState is not null)
            return RunThrough(obstacle);
        if (CheckSideCollision(obstacle, collision))
            return CharacterObstacleCollisionResult.ResolvedCollision;
        if (stateTypes.HasFlag(CharacterStateType.Slide) && obstacle.IsSlideKickable)
            return ByState();
        if (IsPassedByJump(collision) && (IsRising || ClearedObstacle == obstacle || IsLandingBehind(collision)))
            return CharacterObstacleCollisionResult.ResolvedCollision;
        if (_protection)
            return RunThrough(obstacle);
        if (Invulnerable)
            return CharacterObstacleCollisionResult.ResolvedCollision;
        return isSolidRamp && ByType() is { IsResolved: true } byRamp ? byRamp : ByState();

        CharacterObstacleCollisionResult ByType() =>
            _collisionResolver.ResolveObstacleTypeCollision(obstacle, collision, offset, stateTypes);

        CharacterObstacleCollisionResult ByState() =>
            _collisionResolver.ResolveObstacleStateCollision(obstacle, collision, offset, stateTypes);
    }

    private static bool IsPassedByJump(LaneObjectObstacleCollision collision) =>
        collision.ObstacleType is LaneObjectObstacle.ObstacleObjectType.Jump or LaneObjectObstacle.ObstacleObjectType.JumpOrSlideUnder;

    /// <summary>
    /// True if the runner touches a barrier only after passing over it, which players see as cleared. A slow frame can carry the runner from
    /// one side to the other, so the position before that frame counts.
    /// </summary>
    private bool IsLandingBehind(LaneObjectObstacleCollision collision)
    {
        var forward = CharacterActor.Transform.Forward;
        var position = CharacterActor.Transform.Position - forward * lastDistanceDelta;
        return Vector3.Dot(collision.Collider.ClosestPoint(position) - position, forward) < 0;
    }

    /// <summary>Breaks the obstacle, which would otherwise hide the runner.</summary>
    private CharacterObstacleCollisionResult RunThrough(LaneObjectObstacle obstacle)
    {
        if (obstacle.IsBreakable)
            (_lastRunThrough = obstacle).End(LaneObjectObstacle.Ending.Broken);
        return CharacterObstacleCollisionResult.ResolvedCollision;
    }

    /// <summary>The hit point relative to the runner, preferring a hit straight ahead.</summary>
    private Vector3 GetHitOffset(Collider collider)
    {
        var position = CharacterActor.Transform.Position;
        var hit = CastForward(position, HitCastDistance, depth: 0);
        return (hit.Collider is null ? collider.ClosestPoint(position) + BodyCenter : hit.Point) - position;
    }

    /// <summary>Box-casts forward from a position, within its lane.</summary>
    private CastHit CastForward(Vector3 from, float reach, float depth)
    {
        var halfWidth = PathTransform.Road!.RoadLogicInstance.LaneSize / 10;
        return Physics.BoxCast(
            from + BodyCenter,
            new(halfWidth, BodyCenter.Y, depth),
            CharacterActor.Transform.Forward,
            Quaternion.Identity,
            reach,
            LaneObjectLayer
        );
    }
}
