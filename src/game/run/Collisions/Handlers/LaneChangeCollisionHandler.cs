/*
 * Handles obstacles that force the runner sideways. The base class plays the hit effect and
 * requests a SwipeForce state with the direction as its parameter; the two subclasses only supply
 * the obstacle type and the sign.
 */
using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Pushes the runner into the adjacent lane.</summary>
/// <param name="type">The obstacle type handled.</param>
/// <param name="direction">-1 for left, 1 for right.</param>
public abstract class LaneChangeCollisionHandler(LaneObjectObstacle.ObstacleObjectType type, float direction)
    : ObstacleCollisionHandler,
        IObstacleTypeCollisionHandler
{
    public LaneObjectObstacle.ObstacleObjectType[] Types => [type];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        obstacle.PlayFX(FxEventType.INGAME_LO_CharacterHit, offset, null);
        // Resolved without a kill, whatever the current state. The left handler, for example,
        // yields SwipeForce with the parameter -1.
        return CharacterObstacleCollisionResult.Request(CharacterStateType.SwipeForce, direction);
    }
}

public class LaneChangeLeftCollisionHandler() : LaneChangeCollisionHandler(LaneObjectObstacle.ObstacleObjectType.LaneChangeLeft, -1);

public class LaneChangeRightCollisionHandler() : LaneChangeCollisionHandler(LaneObjectObstacle.ObstacleObjectType.LaneChangeRight, 1);
