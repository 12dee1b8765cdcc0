using Stage;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Character;

/// <content>Dispatches the runner's collisions.</content>
public partial class CharacterManager
{
    /// <summary>When false, the runner passes through all lane objects.</summary>
    public bool CollideToLaneObjects { get; set; }

    public Action<LaneObjectAbilityTutorialTrigger>? OnAbilityTutorialTriggerEnter { get; set; }

    /// <summary>
    /// Makes the runner pass through all lane objects for the rest of the run, jump over holes and stay out of lanes that end.
    /// </summary>
    public void DisableCollisions()
    {
        _collider.CollidedToLaneObject = null;
        _collider.CollidedToCameraEventTrigger = null;
        _collider.CollidedToRoadTrigger = GuideWinner;
        LeaveClosedLane();
    }

    public void OnCollidedToLaneObject(LaneObjectBase laneObject, Collider collider)
    {
        if (!CanCollide(laneObject))
            return;
        switch (laneObject)
        {
            case LaneObjectPickup pickup:
                OnCollidedToLaneObjectPickUp(pickup, collider);
                break;
            case LaneObjectTutorial tutorial:
                // The gadget step is shown only once.
                if (tutorial.TutorialEvent == IngameTutorialStep.Events.ActivateGadget)
                    collider.Enabled = false;
                OnTutorialTriggerEnter(tutorial);
                break;
            case LaneObjectAbilityTutorialTrigger trigger:
                OnAbilityTutorialTriggerEnter?.Invoke(trigger);
                break;
            case LaneObjectMoving moving when _ingameData.IsTutorial && IsVehicleMode():
                _ingameData.TutorialServiceIngame!.ShowIngameTutorialStep(IngameTutorialStep.Events.VehicleHit);
                (_vehicleControl as CarControl)?.HandleLaneObjectCollisionTutorial(moving, collider);
                break;
            case LaneObjectObstacle obstacle:
                _activeControl?.HandleLaneObjectCollision(obstacle, obstacle.GetCollision(collider));
                break;
        }
    }

    public void OnLeftLaneObject(LaneObjectBase laneObject, Collider collider)
    {
        if (CanCollide(laneObject) && laneObject is LaneObjectObstacle obstacle)
            _activeControl?.HandleLaneObjectExit(obstacle, collider);
    }

    public void OnJumpedOverLaneObject(LaneObjectBase laneObject, Collider collider)
    {
        if (!CanCollide(laneObject) || laneObject is not LaneObjectObstacle obstacle || _activeControl is null)
            return;
        if (
            obstacle.GetCollision(collider).ObstacleType
            is not (LaneObjectObstacle.ObstacleObjectType.Jump or LaneObjectObstacle.ObstacleObjectType.JumpOrSlideUnder)
        )
            return;
        if (_activeControl is TalvoCharacterControl onFoot)
            onFoot.ClearedObstacle = obstacle;
        _characterEvents.RaiseJumpOverObstacle(_pathTransform.Lane);
    }

    public void OnCollidedToCameraEventTrigger(CameraEventTrigger trigger) =>
        _characterEvents.CameraTriggerEntered.Raise(trigger.CharacterActionEvent);

    /// <summary>
    /// Shows the tutorial step. Skips it if the runner is already making the requested move, or is already in the lane that it explains. A
    /// jump or slide that is already in progress is restarted, because it would otherwise end before the obstacle.
    /// </summary>
    public void OnTutorialTriggerEnter(LaneObjectTutorial laneObject)
    {
        var control = _characterControl as TalvoCharacterControl;
        var isDone =
            control is not null
            && laneObject.TutorialEvent switch
            {
                IngameTutorialStep.Events.SwipeLeft => control.IsSwipingLeft || IsInLeftLane(),
                IngameTutorialStep.Events.SwipeRight => control.IsSwipingRight || _pathTransform.Lane == Lane.Right2,
                IngameTutorialStep.Events.DialogSwipeLeft => IsInLeftLane(),
                IngameTutorialStep.Events.DialogSwipeRight => _pathTransform.Lane != Lane.Left1,
                IngameTutorialStep.Events.SwipeUp => control.IsJumping,
                IngameTutorialStep.Events.SwipeDown => control.IsSliding,
                IngameTutorialStep.Events.SwipeUpOrDown => control.IsJumping || control.IsSliding,
                _ => false,
            };
        if (isDone)
        {
            if (
                laneObject.TutorialEvent
                is IngameTutorialStep.Events.SwipeUp
                    or IngameTutorialStep.Events.SwipeDown
                    or IngameTutorialStep.Events.SwipeUpOrDown
            )
                control!.RepeatMove();
            return;
        }
        // During a lane change in the other direction, the runner would ignore the swipe that the tutorial step asks for.
        if (laneObject.TutorialEvent is IngameTutorialStep.Events.SwipeLeft or IngameTutorialStep.Events.SwipeRight)
            control?.FinishLaneChange();
        _ingameData.TutorialServiceIngame!.ShowIngameTutorialStep(laneObject.TutorialEvent);

        bool IsInLeftLane() => _pathTransform.Lane == Lane.Left1 && control is { IsSwipingLeft: false, IsSwipingRight: false };
    }

    private void GuideWinner(RoadTrigger trigger)
    {
        switch (trigger.Type)
        {
            case RoadTrigger.TriggerType.Death:
                if (trigger.DeathType == LaneObjectObstacle.DeathAnimation.DeathFall && IsRunMode())
                    _characterControl!.Up();
                break;
            case RoadTrigger.TriggerType.VehicleMode:
            case RoadTrigger.TriggerType.BossMode:
            case RoadTrigger.TriggerType.SpeechEvent:
                break;
            default:
                OnCollidedToRoadTrigger(trigger);
                LeaveClosedLane();
                break;
        }
    }

    private void LeaveClosedLane()
    {
        if (IsRunMode())
            (_characterControl as TalvoCharacterControl)?.LeaveClosedLane();
    }

    private bool CanCollide(LaneObjectBase laneObject) => CollideToLaneObjects && !laneObject.NeedDespawn;
}
