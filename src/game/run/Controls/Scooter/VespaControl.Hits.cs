/*
 * Decides what an obstacle does to the rider: protection ignores it, sliding passes under it, and
 * otherwise the obstacle's state decides between breaking it and dying.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Collision handling.</content>
public partial class VespaControl
{
    public void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision)
    {
        if (_protection)
            return;
        var isBelow =
            collision.ObstacleType
            is LaneObjectObstacle.ObstacleObjectType.SlideUnder
                or LaneObjectObstacle.ObstacleObjectType.JumpOrSlideUnder;
        // Only a slide that is still playing counts; a finished one in the slot does not protect
        // the rider.
        if (isBelow && _actualVerticalState is StateSlide { IsPlaying: true })
        {
            _characterEvents.RaiseSlideUnderObstacle(_actualLane);
            return;
        }
        switch (obstacle.ObstacleState)
        {
            // A frozen obstacle breaks without harming the rider; like any other obstacle that
            // gets this far, it is also stopped below if it can move.
            case LaneObjectObstacle.State.Frozen:
                obstacle.PlayFX(FxEventType.INGAME_LO_Break, Vector3.Zero, null);
                break;
            case LaneObjectObstacle.State.Normal:
                SwitchState(StateType.Die, (int)collision.DeathAnimationType);
                obstacle.PlayFX(FxEventType.INGAME_LO_CharacterHit, Vector3.Zero, null);
                break;
        }
        (obstacle as LaneObjectMoving)?.SwitchMoveState(LaneObjectMoving.MoveState.Stopped);
    }
}
