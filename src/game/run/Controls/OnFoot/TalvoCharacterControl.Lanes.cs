using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Enabled lanes and lane changes.</content>
public partial class TalvoCharacterControl
{
    /// <summary>The distance from which a player can see that an outer lane opens ahead, such as the one to a vehicle.</summary>
    private const float OuterLaneSight = 40;

    private Lane _enabledLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

    /// <summary>Target of the last requested lane change, which is buffered while the runner covers the buffer distance.</summary>
    private Lane _bufferedLane;
    private float _laneBufferDistance;

    /// <summary>True while a road trigger overrides the enabled lanes.</summary>
    private bool _triggerEnabledLanes;
    private Road? _firstRoad;

    /// <summary>World position before the last lane change.</summary>
    private Vector3 prevPos;

    /// <summary>True until the runner leaves the track's first road.</summary>
    public bool IsOnFirstRoad { get; private set; }

    public void SetEnabledLanes(Lane lanes) => _enabledLanes = lanes;

    public void RoadTriggerLaneConstraint(bool isConstraint) => _triggerEnabledLanes = isConstraint;

    public void SetActualLane(Lane lane) => PathTransform.SwapLane(lane);

    public bool CanSwitchLane(Lane lane) => !IsHorizontalStatePlaying() && LaneChange.IsPossible(this, lane, _enabledLanes);

    /// <summary>Switches the track position to the lane at once and starts moving the model over.</summary>
    public void SwitchLane(Lane lane)
    {
        prevPos = CharacterTransform.Position;
        LaneChange.Begin(this, lane);
        _actualHorizontalState = _states[CharacterStateType.Swipe];
        _actualHorizontalState.Play(CharacterTransform.LocalPosition.X);
    }

    /// <summary>Moves the winner out of a lane that a road trigger has closed, and drops a buffered lane change.</summary>
    public void LeaveClosedLane()
    {
        _laneBufferDistance = 0;
        if (_enabledLanes.Contains(PathTransform.Lane))
            return;
        var left = PathTransform.Lane.ShiftLeft();
        SwitchLane(_enabledLanes.Contains(left) ? left : PathTransform.Lane.ShiftRight());
    }

    /// <summary>
    /// Changes lane. A change to an outer lane, which opens only on a short stretch, is buffered until it is possible; so is one during a
    /// lane change that only the low frame rate prolongs.
    /// </summary>
    private void ChangeLane(int direction)
    {
        _bufferedLane = LaneBeside(direction);
        var isBuffered = IsOuterLane(_bufferedLane) || _actualHorizontalState is StateSwipe { IsProlonged: true };
        _laneBufferDistance = isBuffered ? OuterLaneSight : 0;
        SwitchState(CharacterStateType.Swipe, direction);
    }

    private void PlayBufferedLaneChange()
    {
        _laneBufferDistance -= lastDistanceDelta;
        if (_laneBufferDistance <= 0 || IsHorizontalStatePlaying())
            return;
        var direction = _bufferedLane.ToInt() - PathTransform.Lane.ToInt();
        // A fork or a deflector can have moved the runner away from the buffered lane.
        var isBeside = direction is -1 or 1;
        if (!isBeside || !IsOuterLane(_bufferedLane))
            _laneBufferDistance = 0;
        if (isBeside && CanSwitchLane(_bufferedLane))
            SwitchState(CharacterStateType.Swipe, direction);
    }

    private Lane LaneBeside(float direction) => direction < 0 ? PathTransform.Lane.ShiftLeft() : PathTransform.Lane.ShiftRight();

    private static bool IsOuterLane(Lane lane) => lane is Lane.Left2 or Lane.Right2;

    /// <summary>Ends a running lane change at once, so that the next one is not ignored.</summary>
    public void FinishLaneChange()
    {
        _actualHorizontalState?.Stop();
        _actualHorizontalState = null;
        _laneBufferDistance = 0;
        CharacterTransform.LocalPosition = CharacterTransform.LocalPosition with { X = 0 };
    }

    public void OnEnvironmentChanged(Road firstRoad)
    {
        _firstRoad = firstRoad;
        IsOnFirstRoad = true;
        _repeatedDistance = 0;
        ClearBufferedMoves();
    }

    public void OnRoadEnd(Road road)
    {
        _triggerEnabledLanes = false;
        _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        IsOnFirstRoad &= road == _firstRoad;
    }
}
