using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Enabled lanes and lane changes.</content>
public partial class TalvoCharacterControl
{
    private Lane _enabledLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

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

    /// <summary>Ends a running lane change at once, so that the next one is not ignored.</summary>
    public void FinishLaneChange()
    {
        _actualHorizontalState?.Stop();
        _actualHorizontalState = null;
        CharacterTransform.LocalPosition = CharacterTransform.LocalPosition with { X = 0 };
    }

    public void OnEnvironmentChanged(Road firstRoad)
    {
        _firstRoad = firstRoad;
        IsOnFirstRoad = true;
        _repeatedDistance = 0;
    }

    public void OnRoadEnd(Road road)
    {
        _triggerEnabledLanes = false;
        _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        IsOnFirstRoad &= road == _firstRoad;
    }
}
