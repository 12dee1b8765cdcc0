using Stage;

namespace Talvo.Track;

/// <summary>On a part of an obstacle that acts differently from the rest.</summary>
public class LaneObjectObstacleCustomCollider : Script
{
    public bool IsBouncy = true;
    public LaneObjectObstacle.ObstacleObjectType ObstacleType;
    public LaneObjectObstacle.DeathAnimation DeathAnimationType = LaneObjectObstacle.DeathAnimation.DeathAvoid;
    public bool NotFreezable;

    public LaneObjectObstacleCollision GetCollision(Collider collider) =>
        new(IsBouncy, ObstacleType, DeathAnimationType, collider, NotFreezable);
}
