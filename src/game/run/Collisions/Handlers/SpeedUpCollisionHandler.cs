/*
 * Answers a hit on a SpeedUp obstacle with an effect, a speech event and the SpeedUp event, then
 * requests the Dash state. ObstacleCollisionResolver registers it under Types and supplies
 * _control and _events, which HandleCollision needs.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

public class SpeedUpCollisionHandler : ObstacleCollisionHandler, IObstacleTypeCollisionHandler
{
    public LaneObjectObstacle.ObstacleObjectType[] Types => [LaneObjectObstacle.ObstacleObjectType.SpeedUp];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        Play(FxEventType.INGAME_CH_SpeedUp);
        _control.CharacterActor.SpeechEvent(ActionType.SPEEDUPLANE);
        _events.SpeedUp.Raise();
        return CharacterObstacleCollisionResult.Request(CharacterStateType.Dash);
    }
}
