/*
 * Moves the boss on two levels: the follower mover drives pathTransform along the road at a
 * distance from the runner, and transform holds the offset below it. ApplyMove starts a change of
 * both, and UpdateMovement advances them each frame and derives the tilt from the change in
 * distance. InitFollowerMover must run before MoveToStart, which puts the boss at its idle
 * position without a transition.
 */
using System.Numerics;
using Korvat.Utils;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <content>Keeps the boss ahead of the runner and moves it between the positions of its states.</content>
public partial class TalvoBossController
{
    private readonly FollowerMover _followerMover = new();
    private Vector3 _moveStartOffset;
    private Vector3 _moveEndOffset;
    private float _fullMoveTime;
    private float _elapsedMoveTime;
    private float _heliTilt;
    private bool _isMoving;

    public required BossMove IdleMove { get; init; }
    public required BossMove PrimaryMove { get; init; }
    public required BossMove SecondaryMove { get; init; }
    public float BlendStrength { get; set; }

    public void ResetPosition() => _followerMover.UpdateFollower(0);

    private void InitFollowerMover(PathTransform character)
    {
        (_followerMover.FollowerTransform, _followerMover.FollowedTransform) = (pathTransform, character);
        _followerMover.Speed = IdleMove.MoveSpeed;
    }

    private void MoveToStart()
    {
        _followerMover.ResetCache();
        _followerMover.MoveInstant(IdleMove.DistanceFromCharacter);
        _followerMover.CurrentDistance = IdleMove.DistanceFromCharacter;
        _view.Transform.AttachTo(transform);
        transform.LocalPosition = IdleMove.Offset;
        _isMoving = false;
        // Read after the jump, so that the jump itself does not count as charge.
        _chargedUpTo = TrackPosition;
    }

    /// <summary>The offset and the distance to the runner arrive at the same time.</summary>
    private void ApplyMove(BossMove move)
    {
        if (MathUtils.Approximately(move.MoveSpeed, 0, MathUtils.Epsilon))
            return;
        var distanceChange = move.DistanceFromCharacter - _followerMover.CurrentDistance;
        // Both changes form one path, with the distance on the X axis. If the offset changes by 3
        // on Y and the distance by 4, the path is 5 long; at speed 5 it takes 1 second, so the
        // follower gets speed 4.
        var seconds = (move.Offset - transform.LocalPosition + Vector3.UnitX * distanceChange).Length() / move.MoveSpeed;
        // UpdateMovement divides by this time, so it must not be zero.
        if (MathUtils.Approximately(seconds, 0, MathUtils.Epsilon))
            return;
        (_moveStartOffset, _moveEndOffset) = (transform.LocalPosition, move.Offset);
        (_isMoving, _elapsedMoveTime, _fullMoveTime) = (true, 0, seconds);
        (_followerMover.TargetDistance, _followerMover.Speed) = (move.DistanceFromCharacter, MathF.Abs(distanceChange / seconds));
    }

    private void UpdateMovement(float deltatime)
    {
        var distance = _followerMover.CurrentDistance;
        _followerMover.UpdateFollower(deltatime);
        ApplyTilt(_followerMover.CurrentDistance - distance, deltatime);
        if (!_isMoving)
            return;
        _elapsedMoveTime += deltatime;
        transform.LocalPosition = Vector3.Lerp(_moveStartOffset, _moveEndOffset, MathF.Min(_elapsedMoveTime / _fullMoveTime, 1));
        // Ends only once the time is exceeded, when the capped factor has put the offset exactly
        // at its end.
        _isMoving = _elapsedMoveTime <= _fullMoveTime;
    }

    private void ApplyTilt(float distanceDelta, float deltatime)
    {
        var blend = BlendStrength * deltatime;
        // Eases towards 1 or -1 while the distance changes and returns to 0 in even steps when it
        // is steady. With a blend of 0.2, closing in takes the tilt from 0 to 0.2, then to 0.36.
        _heliTilt = MathUtils.Approximately(distanceDelta, 0, MathUtils.Epsilon)
            ? Geometry.MoveTowards(_heliTilt, 0, blend)
            : float.Lerp(_heliTilt, -MathF.Sign(distanceDelta), MathF.Min(blend, 1));
        _view.BlendPitch(_heliTilt);
    }
}
