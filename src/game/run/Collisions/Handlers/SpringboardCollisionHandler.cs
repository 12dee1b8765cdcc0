/*
 * Answers a hit on a SpringBoard obstacle with effects, a speech event and the SpringBoard event,
 * then requests the BigJump state. ObstacleCollisionResolver finds it through Types.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

public class SpringboardCollisionHandler : ObstacleCollisionHandler, IObstacleTypeCollisionHandler
{
    public LaneObjectObstacle.ObstacleObjectType[] Types => [LaneObjectObstacle.ObstacleObjectType.SpringBoard];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        // This effect plays on the obstacle at the hit offset, whereas Play below takes no
        // position.
        obstacle.PlayFX(FxEventType.INGAME_LO_CharacterHit, offset, null);
        _events.SpringBoard.Raise();
        Play(FxEventType.INGAME_CH_Springboard);
        _control.CharacterActor.SpeechEvent(ActionType.SPRINGBOARD);
        return CharacterObstacleCollisionResult.Request(CharacterStateType.BigJump);
    }
}
