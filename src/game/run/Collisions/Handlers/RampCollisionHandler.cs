/*
 * Decides whether touching a ramp is harmless. The answer depends only on whether the runner is
 * changing lanes, voluntarily or by force; the handler itself has no side effects.
 */
using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Lets the runner onto a ramp from the front, but not during a lane change.</summary>
public class RampCollisionHandler : ObstacleCollisionHandler, IObstacleTypeCollisionHandler
{
    public LaneObjectObstacle.ObstacleObjectType[] Types =>
        [
            LaneObjectObstacle.ObstacleObjectType.RampDown,
            LaneObjectObstacle.ObstacleObjectType.RampUp,
            LaneObjectObstacle.ObstacleObjectType.RampLoop,
        ];

    /// <summary>
    /// The mask test is true if either swipe flag is set, even alongside others. The collision then
    /// stays unresolved and is left to another handler.
    /// </summary>
    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    ) =>
        (currentState & (CharacterStateType.Swipe | CharacterStateType.SwipeForce)) != 0
            ? CharacterObstacleCollisionResult.UnresolvedCollision
            : CharacterObstacleCollisionResult.ResolvedCollision;
}
