/*
 * Decides between a slide kick and death when the runner hits an obstacle in its normal or
 * boss-hit state. HandleCollision first applies the effects through Kick or Kill, then returns the
 * matching result; the death itself is only requested there.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Kills the runner, unless the runner is sliding and the obstacle is slide-kickable.</summary>
public class KillerStateCollisionHandler : ObstacleCollisionHandler, IObstacleStateCollisionHandler
{
    public LaneObjectObstacle.State[] States => [LaneObjectObstacle.State.Normal, LaneObjectObstacle.State.BossHit];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        // HasFlag also accepts a slide combined with other state flags. Both conditions must hold,
        // so sliding into an obstacle that is not kickable is fatal.
        var isKicked = obstacle.IsSlideKickable && currentState.HasFlag(CharacterStateType.Slide);
        if (isKicked)
            Kick(obstacle, offset);
        else
            Kill(obstacle, collision, offset);
        (obstacle as LaneObjectMoving)?.SwitchMoveState(LaneObjectMoving.MoveState.Stopped);
        // A kick leaves the runner's state alone. Otherwise the result asks for the Die state and
        // carries the death animation defined by the collision.
        return isKicked
            ? CharacterObstacleCollisionResult.ResolvedCollision
            : new(true, CharacterStateType.Die, 0, true, collision.DeathAnimationType);
    }

    private void Kick(LaneObjectObstacle obstacle, Vector3 offset)
    {
        obstacle.End(LaneObjectObstacle.Ending.SlideKicked, offset);
        _control.CharacterActor.SpeechEvent(ActionType.YAKUZAKILL);
        Play(FxEventType.INGAME_CH_SlideKick);
    }

    private void Kill(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision, Vector3 offset)
    {
        _control.CharacterActor.SpeechEvent(ActionType.GAMEEND);
        obstacle.PlayFX(FxEventType.INGAME_LO_CharacterHit, offset, _control.CharacterActor.Transform);
        // The runner's own hit effect is added only for DeathAvoid.
        if (collision.DeathAnimationType == LaneObjectObstacle.DeathAnimation.DeathAvoid)
            Play(FxEventType.INGAME_CH_ObstacleHit);
    }
}
