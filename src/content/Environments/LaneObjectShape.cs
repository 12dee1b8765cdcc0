using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>What a runner meets of a lane object, in metres ahead of its origin and above the road.</summary>
/// <param name="Kind">What to do about it.</param>
/// <param name="Blocks">What he runs into.</param>
/// <param name="Surface">What he can run on, where there is something.</param>
internal sealed record LaneObjectShape(ObstacleObjectType Kind, LaneObjectShape.Block? Blocks, LaneObjectShape.Slope? Surface)
{
    internal readonly record struct Block(float From, float To, float Foot, float Top);

    internal readonly record struct Slope(float From, float To, float StartHeight, float EndHeight)
    {
        public float HeightAt(float distance) => float.Lerp(StartHeight, EndHeight, (distance - From) / (To - From));
    }
}
