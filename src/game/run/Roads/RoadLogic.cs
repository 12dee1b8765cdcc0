using System.Numerics;
using Stage;

namespace Talvo.Track;

/// <summary>
/// The lanes of a road piece and its connection point. An authored path can cover several lanes; after <see cref="Init"/> each lane has its
/// own.
/// </summary>
public partial class RoadLogic : Script
{
    public static readonly Lane[] allLanes = Enum.GetValues<Lane>();

    /// <summary>The lanes that the runner may use.</summary>
    public Lane EnabledLanes;

    /// <summary>Distance between lane centres.</summary>
    public float LaneSize = 1.4f;

    [Authored]
    internal bool _onReviveDoNotMoveBackToIt;
    public Path[] Paths = [];
    public ConnectionPoint ConnectionPoint = new();

    /// <summary>Whether this is a junction, where each of <see cref="LaneConnections"/> leads to its own road.</summary>
    public bool UseLaneConnection;
    public LaneConnection[] LaneConnections = [];

    private SimpleTransform _transform;
    private float _roadLength = -1;

    public bool OnReviveDoNotMoveBackToIt => _onReviveDoNotMoveBackToIt;

    /// <summary>The length of the shortest lane.</summary>
    public float RoadLength => _roadLength < 0 ? _roadLength = CalculateLength() : _roadLength;

    /// <summary>Call after moving the road: world-space queries use the pose cached here.</summary>
    public void UpdatePosition() => _transform = Transform;

    /// <summary>Returns null if the road has no such lane.</summary>
    public Path? GetLanePath(Lane lane)
    {
        foreach (var path in Paths)
            if (path.LanesToApplyPath.Contains(lane))
                return path;
        return null;
    }

    public bool GetSegmentPosition(Lane lane, float distance, out int segment, out float distanceOnSegment)
    {
        if (GetLanePath(lane) is { } path)
            return path.GetSegmentPosition(distance, out segment, out distanceOnSegment);
        (segment, distanceOnSegment) = (0, 0);
        return false;
    }

    public float SegmentDistanceToRoadDistance(Lane lane, int segment, float segmentDist) =>
        (GetLanePath(lane)?.GetDistanceToSegmentStart(segment) ?? 0) + segmentDist;

    /// <summary>Leaves the pose unchanged if the position is outside the lane. Lane paths already include the lane offset.</summary>
    public void GetWorldPositionOnSegment(
        Lane lane,
        int segment,
        float distanceOnSegment,
        ref SimpleTransform worldPosition,
        bool enableLanePositioning
    )
    {
        if (GetLanePath(lane) is not { } path)
            return;
        if (path.GetPositionOnPath(segment, distanceOnSegment, out var position))
            worldPosition = position.RelativeTo(_transform);
        else if (path.GetDistanceToSegmentStart(segment) + distanceOnSegment >= path.GetDistance())
            worldPosition = GetEndOfLane(lane);
    }

    /// <summary>Leaves the pose unchanged if the distance is outside the lane.</summary>
    public void GetWorldPositionOnRoad(Lane lane, float distance, ref SimpleTransform worldPosition)
    {
        if (GetLanePath(lane) is { } path && path.GetPositionOnPath(distance, out var position))
            worldPosition = position.RelativeTo(_transform);
    }

    /// <summary>Returns the nearest point on any lane, in world space.</summary>
    public Vector3 GetClosestPositionOnRoad(Vector3 worldPosition, out Lane lane, out float distanceOnRoad)
    {
        var point = Vector3.Transform(worldPosition - _transform.Position, Quaternion.Inverse(_transform.Rotation));
        (lane, distanceOnRoad) = (0, 0);
        var closest = Vector3.Zero;
        var shortest = float.MaxValue;
        foreach (var path in Paths)
        {
            for (var k = 0; k < path.ControlPoints.Length - 1; k++)
            {
                var start = path.ControlPoints[k].Position;
                var edge = path.ControlPoints[k + 1].Position - start;
                var length = edge.Length();
                var along = length > 0 ? Math.Clamp(Vector3.Dot(point - start, edge) / length, 0, length) : 0;
                var candidate = length > 0 ? start + edge * (along / length) : start;
                var distance = Vector3.DistanceSquared(point, candidate);
                if (distance >= shortest)
                    continue;
                (shortest, closest, lane) = (distance, candidate, path.LanesToApplyPath);
                distanceOnRoad = path.GetControlPointDistance(k) + along;
            }
        }
        return new SimpleTransform(closest, Quaternion.Identity).RelativeTo(_transform).Position;
    }

    public SimpleTransform GetConnectionPointAbsPosition() => GetAbsoluteTransformOfLanePosition(ConnectionPoint.point);

    /// <summary>The road must have the lane.</summary>
    public SimpleTransform GetStartOfLane(Lane lane) => GetAbsoluteTransformOfLanePosition(GetLanePath(lane)!.GetFirstControlPoint());

    /// <inheritdoc cref="GetStartOfLane"/>
    public SimpleTransform GetEndOfLane(Lane lane) => GetAbsoluteTransformOfLanePosition(GetLanePath(lane)!.GetLastControlPoint());

    public SimpleTransform GetAbsoluteTransformOfLanePosition(SimpleTransform position) => position.RelativeTo(_transform);

    public float GetSegmentLength(Lane lane, int segment) => GetLanePath(lane)?.GetSegmentLength(segment) ?? 0;

    public float GetLaneLength(Lane lane) => GetLanePath(lane)?.GetDistance() ?? 0;

    /// <summary>Measures the lane without the cache. Returns -1 if the road has no such lane.</summary>
    public float Length(Lane lane) => GetLanePath(lane) is { } path ? Measure(path) : -1;

    /// <summary>The lane's offset from the road's centre line.</summary>
    internal SimpleTransform GetLaneOffset(Lane lane) => new(new(lane.ToInt() * LaneSize, 0, 0), Quaternion.Identity);

    private float CalculateLength()
    {
        var shortest = 0f;
        foreach (var path in Paths)
        {
            var length = Measure(path);
            shortest = shortest <= 0 ? length : Math.Min(shortest, length);
        }
        return shortest;
    }

    private static float Measure(Path path)
    {
        var length = 0f;
        for (var i = 0; i < path.ControlPoints.Length - 1; i++)
            length += Vector3.Distance(path.ControlPoints[i].Position, path.ControlPoints[i + 1].Position);
        return length;
    }
}
