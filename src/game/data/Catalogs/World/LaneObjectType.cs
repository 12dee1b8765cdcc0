/*
 * Classifies lane objects; the explicit numbers keep values stable when members are reordered.
 */
namespace Talvo.Data;

public enum LaneObjectType
{
    Obstacle = 0,
    Pickupable = 1,
    Tutorial = 2,
    Ramp = 3,
    MovingObstacle = 4,
    Decor = 5,
    AbilityTutorial = 6,
}
