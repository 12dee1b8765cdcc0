using Talvo.Track;

namespace Talvo.Character;

/// <summary>A queued collision that has not been resolved yet.</summary>
public readonly record struct CharacterCollision(LaneObjectObstacle Obstacle, LaneObjectObstacleCollision Collision);
