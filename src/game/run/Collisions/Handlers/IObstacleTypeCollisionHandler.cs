using Talvo.Track;

namespace Talvo.Character;

/// <summary>A rule that goes by the kind of the obstacle.</summary>
public interface IObstacleTypeCollisionHandler : IObstacleCollisionHandler
{
    LaneObjectObstacle.ObstacleObjectType[] Types { get; }
}
