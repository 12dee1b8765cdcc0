using System.Numerics;
using Korvat.Logging;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <content>Moves the follow point along the track, and the view towards it.</content>
public abstract partial class SupportControllerBase
{
    /// <summary>Metres per second, relative to the follow point.</summary>
    internal const float FollowSpeed = 5;

    /// <summary>Degrees per second.</summary>
    private const float _turnSpeed = 360;
    private const float ArrivalDistance = 0.0004f;

    // The follow settings in force; a support trigger overrides the defaults.
    private float _currentDistance;
    private Lane _currentLane = Lane.Middle;
    private Vector3 _offset;

    private Road? oldRoad;

    public virtual void Update(float deltatime)
    {
        if (!IsActive || IsDespawning)
            return;
        if (!ToFollowTransform.Exists())
        {
            Log.Error("Support view have not set tartget to follow.");
            return;
        }
        if (oldRoad is not null && oldRoad != ToFollowTransform.Road)
            RestoreDefaults();
        oldRoad = ToFollowTransform.Road;

        var (point, view) = (_viewFollowingTransform, _view.Transform);
        var (position, angles) = (point.Position, point.EulerAngles);
        UpdatePathTransform(_currentDistance);
        view.Position += point.Position - position;
        view.EulerAngles += point.EulerAngles - angles;
        if (Vector3.Distance(view.Position, point.Position) <= ArrivalDistance)
            return;
        var (angle, turn) = (Geometry.Angle(view.Rotation, point.Rotation), _turnSpeed * deltatime);
        view.SetPose(
            Geometry.MoveTowards(view.Position, point.Position, FollowSpeed * deltatime),
            angle > turn ? Geometry.Blend(view.Rotation, point.Rotation, turn / angle) : point.Rotation
        );
    }

    private void RestoreDefaults()
    {
        var hasOverrides = FollowLane || _currentLane != Lane || _currentDistance != Distance;
        (FollowLane, _offset, _currentLane, _currentDistance) = (false, FollowOffset, Lane, Distance);
        // The view is not carried along by this move, so that it glides to its default place instead of jumping there.
        if (hasOverrides)
            UpdatePathTransform(_currentDistance);
    }

    private void UpdatePathTransform(float distance) =>
        _pathTransform.PlaceAhead(ToFollowTransform!, distance, FollowLane ? null : _currentLane);

    private void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<SupportTrigger>() is not { } trigger)
            return;
        FollowLane = trigger.FullFollow;
        if (trigger.UseLaneConstrait)
            _currentLane = trigger.LaneConstrait;
        _viewFollowingTransform.LocalPosition = _offset = trigger.UseCustomOffset ? trigger.OffsetConstrait : FollowOffset;
        _currentDistance = trigger.UseCustomDistance ? trigger.Distance : Distance;
        UpdatePathTransform(_currentDistance);
    }
}
