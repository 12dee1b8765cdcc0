using Stage;

namespace Talvo.Track;

/// <summary>The collision settings of one collider of an obstacle.</summary>
/// <param name="IsBouncy">Whether a side hit bounces the runner back.</param>
/// <param name="ObstacleType">How this part is passed.</param>
/// <param name="DeathAnimationType">The death animation that it causes.</param>
/// <param name="Collider">The collider.</param>
/// <param name="NotFreezable">Whether bullets pass through it.</param>
public readonly record struct LaneObjectObstacleCollision(
    bool IsBouncy,
    LaneObjectObstacle.ObstacleObjectType ObstacleType,
    LaneObjectObstacle.DeathAnimation DeathAnimationType,
    Collider Collider,
    bool NotFreezable
);
