using Talvo.Track;

namespace Talvo.Character;

/// <summary>A handler selected by the obstacle's state.</summary>
public interface IObstacleStateCollisionHandler : IObstacleCollisionHandler
{
    LaneObjectObstacle.State[] States { get; }
}
