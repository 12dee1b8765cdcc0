using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>Keeps one track position ahead of another, at a distance that approaches <see cref="TargetDistance"/>.</summary>
public class FollowerMover
{
    public PathTransform? FollowedTransform;
    public PathTransform? FollowerTransform;

    /// <summary>Metres per second by which the distance changes.</summary>
    public float Speed;
    public float TargetDistance;

    /// <summary>The distance at the start of the last update.</summary>
    public float CurrentDistance;

    private Road? _lastFollowedRoad;
    private float _lastFollowedDistance;

    public void MoveInstant(float distance)
    {
        if (!FollowedTransform.Exists() || !FollowerTransform.Exists())
            return;
        TargetDistance = distance;
        FollowerTransform.PlaceAhead(FollowedTransform, distance);
    }

    /// <summary>Call it after the followed transform was teleported, so that the jump does not count as an advance.</summary>
    public void ResetCache() => _lastFollowedRoad = null;

    /// <summary>Places the follower in the middle lane. Both transforms must be set.</summary>
    public void UpdateFollower(float deltatime)
    {
        var (followed, follower) = (FollowedTransform!, FollowerTransform!);
        var distanceOnRoad = followed.GetDistanceOnRoad();
        var advance = PathTransform.GetDirectionalDistanceBetween(
            _lastFollowedRoad,
            Lane.Middle,
            _lastFollowedDistance,
            followed.Road,
            distanceOnRoad
        );
        CurrentDistance = PathTransform.GetDirectionalDistanceBetween(followed, follower) + advance;
        (_lastFollowedRoad, _lastFollowedDistance) = (followed.Road, distanceOnRoad);
        follower.PlaceAhead(followed, Geometry.MoveTowards(CurrentDistance, TargetDistance, Speed * deltatime), Lane.Middle);
    }
}
