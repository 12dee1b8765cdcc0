using Talvo.Content.Environments;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Levels;

/// <summary>A scheme as a runner meets it: what stands on each lane, and how high the ground lies there.</summary>
internal sealed class LaneCourse
{
    /// <summary>He is 1 m thick and 1.6 m high.</summary>
    private const float BodyRadius = 0.5f;
    private const float BodyHeight = 1.6f;

    /// <summary>What drives towards him begins this far ahead of him. The slowest runner meets it farthest from where it stood.</summary>
    private const float StartMovingDistance = 40;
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

    /// <param name="dangers">Of the road below.</param>
    public LaneCourse(
        IEnumerable<SchemeThing> things,
        IReadOnlyDictionary<string, LaneObjectShape> shapes,
        params ReadOnlySpan<RoadDanger> dangers
    )
    {
        foreach (var danger in dangers)
        {
            var kind = danger.Top < 1 ? ObstacleObjectType.Jump : ObstacleObjectType.Avoid;
            _obstacles[danger.Lane + 1].Add(new(kind, danger.From, danger.To, -1, danger.Top));
        }
        foreach (var thing in things)
        {
            if (!shapes.TryGetValue(thing.LaneObject, out var shape))
                continue;
            if (shape.Blocks is { } block)
                _obstacles[thing.Lane + 1].Add(Place(shape.Kind, block, thing));
            if (shape.Surface is { } surface)
                _surfaces[thing.Lane + 1].Add(surface with { From = thing.Distance + surface.From, To = thing.Distance + surface.To });
        }
    }

    public readonly record struct Obstacle(ObstacleObjectType Kind, float From, float To, float Foot, float Top);

    public IReadOnlyList<Obstacle> ObstaclesOn(int lane) => _obstacles[lane + 1];

    public float GroundAt(int lane, float distance)
    {
        var ground = 0f;
        foreach (var surface in _surfaces[lane + 1])
            if (distance >= surface.From && distance < surface.To)
                ground = MathF.Max(ground, surface.HeightAt(distance));
        return ground;
    }

    /// <summary>What a runner touches whose feet are at a height.</summary>
    public Obstacle? Touch(int lane, float distance, float feet)
    {
        foreach (var obstacle in _obstacles[lane + 1])
            if (
                distance + BodyRadius > obstacle.From
                && distance - BodyRadius < obstacle.To
                && feet < obstacle.Top
                && feet + BodyHeight > obstacle.Foot
            )
                return obstacle;
        return null;
    }

    /// <summary>What moves counts as standing everywhere between its place and where it may meet the runner.</summary>
    private static Obstacle Place(ObstacleObjectType kind, LaneObjectShape.Block block, SchemeThing thing)
    {
        var way = thing.Speed * StartMovingDistance / (SlowestSpeed - thing.Speed);
        return new(
            kind,
            thing.Distance + block.From + MathF.Min(way, 0),
            thing.Distance + block.To + MathF.Max(way, 0),
            block.Foot,
            block.Top
        );
    }
}
