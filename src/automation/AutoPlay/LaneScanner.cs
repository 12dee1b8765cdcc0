using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Automation;

/// <summary>One sampled position on a lane. The default value is a position without a road.</summary>
/// <param name="Ground">World height of the ground.</param>
/// <param name="Obstacle">The type of the obstacle there, which reaches from <paramref name="Bottom"/> to <paramref name="Top"/>.</param>
/// <param name="Pickups">The value, in coins, of the pickups within the runner's reach.</param>
internal readonly record struct LaneSample(
    bool IsRoad,
    float Ground,
    int Pickups,
    ObstacleObjectType? Obstacle = null,
    float Bottom = 0,
    float Top = 0,
    bool IsKickable = false
);

/// <summary>Samples the three lanes ahead of the runner. Moving obstacles are sampled where they will be when the runner arrives.</summary>
internal sealed class LaneScanner(CharacterManager runner)
{
    public const int Steps = 48;
    public const float BodyHeight = 1.6f;

    private const float BodyRadius = 0.5f;

    /// <summary>Covers the width of the car, but is less than the 1.2 m from the middle of a lane to a van in the next lane.</summary>
    private const float CarRadius = 0.9f;

    private const int StopwatchValue = 25;
    private const int ChargerValue = 25;
    private static readonly int GroundMask = Layers.Mask("Road");

    private readonly LaneSample[,] _samples = new LaneSample[3, Steps + 1];
    private readonly List<Collider> _overlaps = [];
    private readonly List<(Collider Collider, ObstacleObjectType Kind, bool IsKickable, float Speed)> _obstacles = [];
    private readonly List<(Vector3 Position, int Value)> _pickups = [];

    /// <inheritdoc cref="AutoPlayerInput.AvoidsChargers"/>
    public bool AvoidsChargers { get; set; }

    /// <summary>Metres between samples. The faster car and flyer look twice as far ahead.</summary>
    public float StepLength => runner.IsRunMode() ? 0.5f : 1;

    /// <param name="lane">-1 for the left lane, 0 or 1.</param>
    public LaneSample this[int lane, int step] => _samples[lane + 1, step];

    /// <param name="speed">The runner's speed, in metres per second.</param>
    public void Scan(float speed)
    {
        FindLaneObjects();
        for (var lane = -1; lane <= 1; lane++)
        for (var step = 0; step <= Steps; step++)
            _samples[lane + 1, step] = Sample(LaneEnumExtension.ParseLane(lane), step * StepLength, speed);
    }

    private void FindLaneObjects()
    {
        const float oncomingTrafficRange = 1.4f;
        _obstacles.Clear();
        _pickups.Clear();
        Physics.OverlapSphere(runner.transform.Position, Steps * StepLength * oncomingTrafficRange, _overlaps);
        foreach (var collider in _overlaps)
        {
            var laneObject = collider.SceneObject.Get<LaneObjectCollider>()?.Reference;
            if (laneObject is LaneObjectPickup pickup)
                _pickups.Add((collider.Bounds.Center, ValueOf(pickup)));
            else if (runner.IsFlyMode())
                continue;
            else if (laneObject is LaneObjectObstacle { ObstacleState: not LaneObjectObstacle.State.Frozen } obstacle)
                _obstacles.Add((collider, obstacle.GetCollision(collider).ObstacleType, obstacle.IsSlideKickable, SpeedOf(obstacle)));
            else if (collider.SceneObject.Get<RoadTrigger>()?.Type == RoadTrigger.TriggerType.Death)
                _obstacles.Add((collider, ObstacleObjectType.Avoid, false, 0));
        }
    }

    private int ValueOf(LaneObjectPickup pickup) =>
        pickup.PickupType switch
        {
            LaneObjectPickup.PickupObjectType.TimeExtension => StopwatchValue,
            LaneObjectPickup.PickupObjectType.BossFightWeaponCharger => AvoidsChargers ? -ChargerValue : ChargerValue,
            _ => 1,
        };

    private static float SpeedOf(LaneObjectObstacle obstacle) =>
        obstacle is LaneObjectMoving { MoveSt: LaneObjectMoving.MoveState.Moving } moving ? moving.Speed : 0;

    private LaneSample Sample(Lane lane, float ahead, float speed)
    {
        if (PositionOn(lane, ahead) is not { } position)
            return default;
        var ground = GroundAt(position);
        LaneSample sample = new(IsRoad: true, ground, ValueOfPickups(position with { Y = ground }));

        var radius = runner.IsVehicleMode() ? CarRadius : BodyRadius;
        foreach (var (collider, kind, isKickable, obstacleSpeed) in _obstacles)
        {
            // A moving obstacle is tested where it must be now to arrive here together with the runner.
            var feet = obstacleSpeed == 0 ? position : PositionOn(lane, ahead - obstacleSpeed * (ahead / speed)) ?? position;
            if (
                !Overlaps(collider, feet + Vector3.UnitY * BodyRadius, radius)
                && !Overlaps(collider, feet + Vector3.UnitY * (BodyHeight - BodyRadius), radius)
            )
                continue;
            var (center, extents) = collider.Bounds;
            return sample with { Obstacle = kind, Bottom = center.Y - extents.Y, Top = center.Y + extents.Y, IsKickable = isKickable };
        }
        return sample;
    }

    /// <summary>Returns the world position on a lane at a distance from the runner, or null if the lane is closed there.</summary>
    private Vector3? PositionOn(Lane lane, float ahead)
    {
        var start = runner.PathTransform;
        PathTransform.GetRoadAtDistanceFrom(start.Road, lane, start.GetDistanceOnRoad() + ahead, out var road, out lane, out var distance);
        if (road?.RoadLogicInstance.EnabledLanes.Contains(lane) != true)
            return null;
        var pose = SimpleTransform.Identity;
        road.RoadLogicInstance.GetWorldPositionOnRoad(lane, distance, ref pose);
        return pose.Position;
    }

    /// <summary>In flight, the ground is the height at which the runner flies.</summary>
    private float GroundAt(Vector3 point)
    {
        if (runner.IsFlyMode())
            return point.Y + runner.transform.LocalPosition.Y;
        return Physics.Raycast(point + Vector3.UnitY * 10, -Vector3.UnitY, 30, GroundMask, out var hit)
            ? MathF.Max(hit.Point.Y, point.Y)
            : point.Y;
    }

    private int ValueOfPickups(Vector3 feet)
    {
        const float reach = BodyHeight + 0.4f;
        var sum = 0;
        foreach (var (pickup, value) in _pickups)
            if (pickup.Y - feet.Y is > 0 and < reach && Vector3.Distance(pickup with { Y = feet.Y }, feet) < StepLength / 2)
                sum += value;
        return sum;
    }

    private static bool Overlaps(Collider collider, Vector3 center, float radius) =>
        Vector3.DistanceSquared(collider.ClosestPoint(center), center) < radius * radius;
}
