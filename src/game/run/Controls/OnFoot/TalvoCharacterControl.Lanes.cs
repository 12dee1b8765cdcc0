using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>The lanes that he may use.</summary>
public partial class TalvoCharacterControl
{
    private Lane _enabledLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

    /// <summary>A trigger on the road has set them.</summary>
    private bool _triggerEnabledLanes;
    private Road? _firstRoad;

    /// <summary>Where he was before the last change of lane.</summary>
    private Vector3 prevPos;

    /// <summary>He has not left the road with which the track began.</summary>
    public bool IsOnFirstRoad { get; private set; }

    public void SetEnabledLanes(Lane lanes) => _enabledLanes = lanes;

    public void RoadTriggerLaneConstraint(bool isConstraint) => _triggerEnabledLanes = isConstraint;

    public void SetActualLane(Lane lane) => PathTransform.SwapLane(lane);

    public bool CanSwitchLane(Lane lane) => !IsHorizontalStatePlaying() && LaneChange.IsPossible(this, lane, _enabledLanes);

    /// <summary>He belongs to the new lane at once and is seen coming over to it.</summary>
    public void SwitchLane(Lane lane)
    {
        prevPos = CharacterTransform.Position;
        LaneChange.Begin(this, lane);
        _actualHorizontalState = _states[CharacterStateType.Swipe];
        _actualHorizontalState.Play(CharacterTransform.LocalPosition.X);
    }

    public void OnEnvironmentChanged(Road firstRoad)
    {
        _firstRoad = firstRoad;
        IsOnFirstRoad = true;
    }

    public void OnRoadEnd(Road road)
    {
        _triggerEnabledLanes = false;
        _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        IsOnFirstRoad &= road == _firstRoad;
    }
}
