using Talvo.Track;

namespace Talvo.Character;

/// <summary>A handler selected by the obstacle's type.</summary>
public interface IObstacleTypeCollisionHandler : IObstacleCollisionHandler
{
    LaneObjectObstacle.ObstacleObjectType[] Types { get; }
}
