using Talvo.Track;

namespace Talvo.Character;

/// <summary>A rule that goes by the state of the obstacle.</summary>
public interface IObstacleStateCollisionHandler : IObstacleCollisionHandler
{
    LaneObjectObstacle.State[] States { get; }
}
