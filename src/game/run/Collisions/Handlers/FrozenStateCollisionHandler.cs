using System.Numerics;
using Talvo.Effects;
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
        obstacle.SetCollidersEnabled(false);
        _events.DestroyedObstacle.Raise();
        obstacle.PlayFX(FxEventType.INGAME_LO_Break, offset, null);
        return CharacterObstacleCollisionResult.ResolvedCollision;
    }
}
