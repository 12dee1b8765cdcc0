using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>A lane object's collision shape, in metres ahead of its origin and above the road.</summary>
/// <param name="Surface">The walkable surface, if any.</param>
/// <param name="KeepsSide">True if the object stays in its lane on mirrored roads.</param>
internal sealed record LaneObjectShape(
    IReadOnlyList<LaneObjectShape.Block> Blocks,
    LaneObjectShape.Slope? Surface,
    bool IsKickable,
    bool KeepsSide
)
{
    /// <summary>The extent of a collider within one lane.</summary>
    /// <param name="Kind">Determines the move that passes it.</param>
    /// <param name="Lane">Relative to the object's own lane.</param>
    internal readonly record struct Block(ObstacleObjectType Kind, float From, float To, float Bottom, float Top, int Lane = 0);

    internal readonly record struct Slope(float From, float To, float StartHeight, float EndHeight)
    {
        public float HeightAt(float distance) => float.Lerp(StartHeight, EndHeight, (distance - From) / (To - From));
    }
}
