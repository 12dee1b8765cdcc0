/*
 * Turns a hit on the car into effects, and into crash and score penalty events if a moving
 * obstacle was hit. HandleLaneObjectCollision first runs the penalty-free tutorial path, which in
 * turn calls KnockAway to stop a moving obstacle. None of these methods changes the car's own
 * lane, speed or position.
 */
using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Collision handling.</content>
public partial class CarControl
{
    /// <summary>Half the car's width in metres. An obstacle whose centre lies beyond it hits the car's side.</summary>
    private const float HalfWidth = 1;
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();

    public void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision)
    {
        HandleLaneObjectCollisionTutorial(obstacle, collision.Collider);
        if (obstacle.Type != LaneObjectType.MovingObstacle)
            return;
        _characterEvents.CarCrash.Raise(LaneObjectType.MovingObstacle);
        _characterEvents.WrongAction.Raise(_balanceService.General[General.VehicleHitScorePenalty].Value);
    }

    /// <summary>Plays the collision without the score penalty.</summary>
    public void HandleLaneObjectCollisionTutorial(LaneObjectObstacle obstacle, Collider collider)
    {
        var position = CharacterActor.Transform.Position;
        // Obstacles in other states get no effect of their own, but a moving one is still stopped
        // below.
        if (obstacle.ObstacleState is LaneObjectObstacle.State.Frozen or LaneObjectObstacle.State.Normal)
            obstacle.PlayFX(
                obstacle.ObstacleState == LaneObjectObstacle.State.Frozen
                    ? FxEventType.INGAME_LO_Break
                    : FxEventType.INGAME_LO_CharacterHit,
                collider.ClosestPoint(position) - position,
                null
            );
        if (obstacle is LaneObjectMoving moving)
            KnockAway(moving, toCar: position.X - moving.Transform.Position.X);
    }

    /// <summary>
    /// The sign of toCar picks the side: a car at X 1 and an obstacle at X 3 give -2, so the
    /// right-hand effect plays. A distance of exactly 1 counts as a frontal hit.
    /// </summary>
    private void KnockAway(LaneObjectMoving obstacle, float toCar)
    {
        obstacle.SwitchMoveState(LaneObjectMoving.MoveState.Stopped);
        Play(
            toCar < -HalfWidth ? FxEventType.INGAME_CH_ObstacleHitRight
            : toCar > HalfWidth ? FxEventType.INGAME_CH_ObstacleHitLeft
            : FxEventType.INGAME_CH_ObstacleHit
        );
    }
}
