/*
 * Lets the runner break through a frozen obstacle unharmed. The obstacle ends as shattered and the
 * collision counts as resolved, whatever the runner's state.
 */
using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Shatters a frozen obstacle.</summary>
public class FrozenStateCollisionHandler : ObstacleCollisionHandler, IObstacleStateCollisionHandler
{
    public LaneObjectObstacle.State[] States => [LaneObjectObstacle.State.Frozen];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        obstacle.End(LaneObjectObstacle.Ending.Shattered, offset);
        // The resolved result requests no state change and no death, so the run goes on.
        return CharacterObstacleCollisionResult.ResolvedCollision;
    }
}
