using Stage;

namespace Talvo.Track;

/// <summary>Overrides the obstacle's collision settings for the colliders on this object.</summary>
public class LaneObjectObstacleCustomCollider : Script
{
    public bool IsBouncy = true;
    public LaneObjectObstacle.ObstacleObjectType ObstacleType;
    public LaneObjectObstacle.DeathAnimation DeathAnimationType = LaneObjectObstacle.DeathAnimation.DeathAvoid;
    public bool NotFreezable;

    public LaneObjectObstacleCollision GetCollision(Collider collider) =>
        new(IsBouncy, ObstacleType, DeathAnimationType, collider, NotFreezable);
}
