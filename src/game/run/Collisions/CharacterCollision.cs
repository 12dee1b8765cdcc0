using Talvo.Track;

namespace Talvo.Character;

/// <summary>A hit that waits to be settled.</summary>
public readonly record struct CharacterCollision(LaneObjectObstacle Obstacle, LaneObjectObstacleCollision Collision);
