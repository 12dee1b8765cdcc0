using System.Numerics;
using Stage;
using Talvo.Data;
using Talvo.Effects;

namespace Talvo.Track;

/// <summary>
/// An obstacle that starts moving along its lane when the runner comes near. It faces along the lane; a negative speed moves it towards the
/// runner.
/// </summary>
public class LaneObjectMoving : LaneObjectObstacle
{
    public enum MoveState
    {
        Idle = 0,
        Moving = 1,
        Stopped = 2,
    }

    /// <summary>Metres per second.</summary>
    public float Speed;

    /// <summary>Distance to the runner at which it starts moving.</summary>
    public float StartMovingDistance = 40;

    [Authored]
    internal bool _disableCollidersOnStop;

    private PathTransform _pathtransform = null!;
    private Road _startRoad = null!;
    private Lane _startLane;
    private float _startDistance;
    private Vector3 _startPos;

    /// <summary>Offset above the lane.</summary>
    private Vector3 _offset;

    public override LaneObjectType Type => LaneObjectType.MovingObstacle;
    public MoveState MoveSt { get; private set; }

    private float StartMovingDistanceSqr => StartMovingDistance * StartMovingDistance;

    public override void Init()
    {
        base.Init();
        _pathtransform = SceneObject.Add<PathTransform>();
    }

    /// <summary>Snaps the obstacle to the nearest lane. Call after its position and speed are set.</summary>
    public void InitPosition(Road road)
    {
        var nearest = road.RoadLogicInstance.GetClosestPositionOnRoad(Transform.Position, out _startLane, out _startDistance);
        _startRoad = road;
        _offset = new(0, Transform.Position.Y - nearest.Y, 0);
        MoveToStart();
        _startPos = Transform.Position;
        SwitchMoveState(MoveState.Idle);
    }

    public void SwitchMoveState(MoveState state)
    {
        if (MoveSt == state)
            return;
        MoveSt = state;
        if (state == MoveState.Stopped && _disableCollidersOnStop)
            SetCollidersEnabled(false);
        if (state == MoveState.Moving)
            PlayFX(FxEventType.INGAME_LO_StartMoving, default, null);
        if (state != MoveState.Stopped)
            PlayFX(FxEventType.INGAME_LO_MovingIdle, default, null);
    }

    public override void UpdateCharacterPosition(float deltaTime, Vector3 charPosition)
    {
        base.UpdateCharacterPosition(deltaTime, charPosition);
        if (ObstacleState is State.Frozen or State.Broken)
            return;
        if (MoveSt == MoveState.Moving)
            Move(Speed * deltaTime);
        else if (MoveSt == MoveState.Idle && Vector3.DistanceSquared(Transform.Position, charPosition) < StartMovingDistanceSqr)
            SwitchMoveState(MoveState.Moving);
    }

    /// <summary>Moves the obstacle back after a revive so that the runner can see it coming.</summary>
    public void ReviveReset(PathTransform runnerPathTransform)
    {
        if (MoveSt != MoveState.Moving)
            return;
        var runner = runnerPathTransform.Transform.Position;
        if (Vector3.DistanceSquared(runner, _startPos) > StartMovingDistanceSqr)
        {
            SwitchMoveState(MoveState.Idle);
            MoveToStart();
        }
        else if (PathTransform.GetDirectionalDistanceBetween(runnerPathTransform, _pathtransform) < 0)
            MarkForDespawn();
        else
        {
            var distance = PathTransform.GetDirectionalDistanceBetween(
                _startRoad,
                _startLane,
                _startDistance,
                _pathtransform.Road,
                _pathtransform.GetDistanceOnRoad()
            );
            var fraction = Math.Clamp(Vector3.Distance(runner, Transform.Position) / StartMovingDistance, 0, 1);
            MoveToStart();
            Move(distance * fraction);
        }
    }

    /// <summary>Does nothing: hits do not displace the obstacle.</summary>
    public void Dash(Vector3 position) { }

    private void MoveToStart()
    {
        _pathtransform.SetPosition(_startRoad, _startLane, _startDistance);
        Transform.Position += _offset;
    }

    private void Move(float distance)
    {
        _pathtransform.Move(distance);
        _pathtransform.RecalculateWorldPosition(true);
        Transform.Position = _pathtransform.simpleTransfrom.Position + _offset;
    }
}
