using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <content>
/// Side hits. Changing lanes into an obstacle's side bounces the runner back and causes dizziness: time slows, and a second side hit kills.
/// </content>
public partial class TalvoCharacterControl
{
    private const float SlowAmount = 0.3f;
    private const float ReturnLaneCastDistance = 2;
    private const float ReturnLaneCastDepth = 0.1f;

    /// <summary>Threshold of <see cref="GetSide"/> above which a hit counts as a side hit.</summary>
    private const float SideHitThreshold = 0.8f;

    /// <summary>Unscaled seconds.</summary>
    private const float _dizzyTime = 1.5f;

    /// <summary>Squared distance from the first side hit within which another contact counts as the same hit.</summary>
    private const float _dizzyToleranceSQR = 2.25f;

    private bool _isDizzy;
    private float _dizzyTimer;
    private Lane _dizzyCausingLane;
    private Vector3 _dizzyStartPosition;

    /// <summary>True after protection absorbed a side hit; further side hits in the same lane change are skipped.</summary>
    private bool _sideHit;

    public SideCollisionType SideCollision { get; set; }

    public void ResetSideCollision() => SideCollision = SideCollisionType.All;

    /// <summary>Returns true if the collision was handled as a side hit.</summary>
    public bool CheckSideCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision)
    {
        if (!CanBounceBack(obstacle) || !collision.IsBouncy || _sideHit || _actualHorizontalState is not StateSwipe swipe)
            return false;
        if (!swipe.IsPlaying)
            return true;
        var side = GetSide(collision.Collider);
        if (MathF.Abs(side) <= SideHitThreshold && !obstacle.IsRampUp)
            return false;
        if (!_isDizzy || IsSafe)
            return BounceBack(swipe.IsLeftSwipe ? PathTransform.Lane.ShiftRight() : PathTransform.Lane.ShiftLeft(), side);
        var isSameHit = Vector3.DistanceSquared(CharacterActor.Transform.Position, _dizzyStartPosition) <= _dizzyToleranceSQR;
        return isSameHit && PathTransform.Lane != _dizzyCausingLane;
    }

    private bool CanBounceBack(LaneObjectObstacle obstacle) =>
        (!_protection || obstacle.IsRamp()) && (SideCollision != SideCollisionType.UndestroyableRamps || obstacle.IsUnDestroyableRamp());

    private bool BounceBack(Lane lane, float side)
    {
        if (!_enabledLanes.Contains(lane))
            return false;
        if (side < 0)
            CharacterActor.SideHitLeft();
        else if (side > 0)
            CharacterActor.SideHitRight();
        var isReturnLaneBlocked =
            CastForward(prevPos, ReturnLaneCastDistance, ReturnLaneCastDepth).Collider?.SceneObject.Get<LaneObjectCollider>()?.Reference
            is LaneObjectObstacle;
        if (!isReturnLaneBlocked && IsSafe)
            _sideHit = true;
        else if (!isReturnLaneBlocked)
            BecomeDizzy();
        _laneBufferDistance = 0;
        SwitchLane(lane);
        return !isReturnLaneBlocked;
    }

    private void BecomeDizzy()
    {
        CharacterTransform.LocalPosition = CharacterTransform.LocalPosition with { X = prevLocalPos.X };
        Play(FxEventType.INGAME_CH_CharacterSideHit);
        _isDizzy = true;
        _dizzyTimer = 0;
        _dizzyCausingLane = PathTransform.Lane;
        _dizzyStartPosition = CharacterActor.Transform.Position;
        _timeScaler.FadeToTimeScale(SlowAmount);
    }

    private void UpdateDizziness()
    {
        if (!_isDizzy || Clock.TimeScale <= 0)
            return;
        _dizzyTimer += Clock.UnscaledDelta;
        if (_dizzyTimer <= _dizzyTime)
            return;
        _isDizzy = false;
        _timeScaler.FadeToTimeScale(0);
    }

    /// <summary>Direction to the collider: -1 is directly left, 1 is directly right.</summary>
    private float GetSide(Collider collider)
    {
        var delta = collider.ClosestPoint(CharacterActor.Transform.Position) - CharacterActor.Transform.Position;
        return delta == Vector3.Zero ? 0 : Vector3.Dot(CharacterActor.Transform.Right, Vector3.Normalize(delta));
    }
}
