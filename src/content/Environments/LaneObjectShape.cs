using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>A lane object's collision shape, in metres ahead of its origin and above the road.</summary>
/// <param name="Kind">Determines the move that passes the object.</param>
/// <param name="Collider">Extent of the collider, if any.</param>
/// <param name="Surface">The walkable surface, if any.</param>
internal sealed record LaneObjectShape(ObstacleObjectType Kind, LaneObjectShape.Block? Collider, LaneObjectShape.Slope? Surface)
{
    internal readonly record struct Block(float From, float To, float Bottom, float Top);

    internal readonly record struct Slope(float From, float To, float StartHeight, float EndHeight)
    {
        public float HeightAt(float distance) => float.Lerp(StartHeight, EndHeight, (distance - From) / (To - From));
    }
}
