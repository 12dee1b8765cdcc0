using Stage;

namespace Talvo.Track;

/// <summary>What one part of an obstacle does to those who touch it.</summary>
/// <param name="IsBouncy">Throws a runner back who changes lanes into its side.</param>
/// <param name="ObstacleType">What to do about it.</param>
/// <param name="DeathAnimationType">How a runner dies of it.</param>
/// <param name="Collider">The part.</param>
/// <param name="NotFreezable">Bullets fly through.</param>
public readonly record struct LaneObjectObstacleCollision(
    bool IsBouncy,
    LaneObjectObstacle.ObstacleObjectType ObstacleType,
    LaneObjectObstacle.DeathAnimation DeathAnimationType,
    Collider Collider,
    bool NotFreezable
);
