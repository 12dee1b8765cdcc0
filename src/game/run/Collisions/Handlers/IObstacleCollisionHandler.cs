using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Handles a collision between the on-foot runner and an obstacle.</summary>
public interface IObstacleCollisionHandler
{
    void SetCharacterEventManager(CharacterEvents events);
    void SetCharacterControl(CharacterControl control);

    /// <inheritdoc cref="ObstacleCollisionResolver.ResolveObstacleTypeCollision"/>
    CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    );
}
