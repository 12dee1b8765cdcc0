using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>A rule for a runner on foot who touches an obstacle.</summary>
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
