using Talvo.Content.Environments;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Levels;

/// <summary>Collision model of a scheme: the obstacles and the ground height of each lane.</summary>
internal sealed class LaneCourse
{
    /// <summary>The runner's body is 1 m in diameter and 1.6 m high.</summary>
    public const float BodyRadius = 0.5f;
    private const float BodyHeight = 1.6f;

    /// <summary>The slowest runner meets traffic farthest from its spawn position.</summary>
    private const float SlowestSpeed = 11;

    private readonly List<Obstacle>[] _obstacles =
    [
        [],
        [],
        [],
    ];
    private readonly List<LaneObjectShape.Slope>[] _surfaces =
    [
        [],
        [],
        [],
    ];

    /// <param name="dangers">Dangers of the road that the scheme is placed on.</param>
    /// <param name="isMirrored">Whether that road mirrors its lane objects.</param>
    public LaneCourse(
        IEnumerable<SchemePlacement> placements,
        IReadOnlyDictionary<string, LaneObjectShape> shapes,
        ReadOnlySpan<RoadDanger> dangers = default,
        bool isMirrored = false
    )
    {
        foreach (var danger in dangers)
        {
            var kind = danger.IsHole ? ObstacleObjectType.Jump : ObstacleObjectType.Avoid;
            _obstacles[danger.Lane + 1].Add(new(kind, danger.From, danger.To, -1, danger.Top));
        }
        foreach (var placement in placements)
        {
            if (!shapes.TryGetValue(placement.LaneObject, out var shape))
                continue;
            var side = isMirrored && !shape.KeepsSide ? -1 : 1;
            foreach (var block in shape.Blocks)
                _obstacles[side * (placement.Lane + block.Lane) + 1].Add(Place(block, placement) with { IsKickable = shape.IsKickable });
            if (shape.Surface is { } surface)
                _surfaces[side * placement.Lane + 1]
                    .Add(surface with { From = placement.Distance + surface.From, To = placement.Distance + surface.To });
        }
    }

    public readonly record struct Obstacle(ObstacleObjectType Kind, float From, float To, float Bottom, float Top, bool IsKickable = false);

    public IReadOnlyList<Obstacle> ObstaclesOn(int lane) => _obstacles[lane + 1];

    public float GroundAt(int lane, float distance)
    {
        var ground = 0f;
        foreach (var surface in _surfaces[lane + 1])
            if (distance >= surface.From && distance < surface.To)
                ground = MathF.Max(ground, surface.HeightAt(distance));
        return ground;
    }

    /// <summary>Returns the obstacle that overlaps a runner whose feet are at the given height, or null.</summary>
    public Obstacle? FindOverlap(int lane, float distance, float feet)
    {
        foreach (var obstacle in _obstacles[lane + 1])
            if (
                distance + BodyRadius > obstacle.From
                && distance - BodyRadius < obstacle.To
                && feet < obstacle.Top
                && feet + BodyHeight > obstacle.Bottom
            )
                return obstacle;
        return null;
    }

    /// <summary>
    /// A moving obstacle is treated as covering the whole stretch from its spawn position to where it can meet the runner.
    /// </summary>
    private static Obstacle Place(LaneObjectShape.Block block, SchemePlacement placement)
    {
        var travel = placement.Speed * placement.StartMovingDistance / (SlowestSpeed - placement.Speed);
        return new(
            block.Kind,
            placement.Distance + block.From + MathF.Min(travel, 0),
            placement.Distance + block.To + MathF.Max(travel, 0),
            block.Bottom,
            block.Top
        );
    }
}
