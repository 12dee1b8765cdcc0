/*
 * Lets a slide pass below obstacles made for it and reports the first such pass per obstacle. A
 * runner who is not sliding is left to another handler.
 */
using System.Numerics;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Lets a sliding runner pass under the obstacle.</summary>
public class SlideCollisionHandler : ObstacleCollisionHandler, IObstacleTypeCollisionHandler
{
    public LaneObjectObstacle.ObstacleObjectType[] Types =>
        [LaneObjectObstacle.ObstacleObjectType.SlideUnder, LaneObjectObstacle.ObstacleObjectType.JumpOrSlideUnder];

    public override CharacterObstacleCollisionResult HandleCollision(
        LaneObjectObstacle obstacle,
        LaneObjectObstacleCollision collision,
        Vector3 offset,
        CharacterStateType currentState
    )
    {
        if (!currentState.HasFlag(CharacterStateType.Slide))
            return CharacterObstacleCollisionResult.UnresolvedCollision;
        // The flag is set after this check, so repeated contacts with one obstacle raise the event
        // once.
        if (!obstacle.IsSlidUnder)
            _events.RaiseSlideUnderObstacle(_control.PathTransform.Lane);
        obstacle.IsSlidUnder = true;
        return CharacterObstacleCollisionResult.ResolvedCollision;
    }
}
