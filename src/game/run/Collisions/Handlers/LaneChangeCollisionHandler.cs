using System.Numerics;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Something that pushes the runner into the next lane.</summary>
/// <param name="type">The kind of obstacle that does.</param>
/// <param name="direction">-1 to the left, 1 to the right.</param>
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
        return CharacterObstacleCollisionResult.Request(CharacterStateType.SwipeForce, direction);
    }
}

public class LaneChangeLeftCollisionHandler() : LaneChangeCollisionHandler(LaneObjectObstacle.ObstacleObjectType.LaneChangeLeft, -1);

public class LaneChangeRightCollisionHandler() : LaneChangeCollisionHandler(LaneObjectObstacle.ObstacleObjectType.LaneChangeRight, 1);
