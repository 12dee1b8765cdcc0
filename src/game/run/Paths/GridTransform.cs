/*
 * Locates a world pose on a road by comparing it with the lanes that are enabled and have a path.
 * The public Get builds each lane's points in world space, lets the private overload find the foot
 * point on that lane, and keeps the lane with the smallest offset. The result combines the
 * distance along that lane with the pose in the foot point's frame.
 */
using System.Numerics;

namespace Talvo.Track;

/// <summary>A pose relative to the nearest point on a road's lanes.</summary>
public class GridTransform(float distance, SimpleTransform relativeTransform, Lane lane)
{
    public SimpleTransform RelativeTransform = relativeTransform;

    /// <summary>Distance from the start of the road.</summary>
    public float Distance = distance;
    public Lane Lane = lane;

    /// <summary>Returns null if the road has no lanes.</summary>
    public static GridTransform? Get(Road road, SimpleTransform absoluteTransform)
    {
        var logic = road.RoadLogicInstance;
        GridTransform? best = null;
        foreach (var lane in RoadLogic.allLanes)
        {
            if (!logic.EnabledLanes.Contains(lane) || logic.GetLanePath(lane) is not { } path)
                continue;
            var offset = logic.GetLaneOffset(lane);
            // The lane offset is applied in each control point's own frame, so it turns with the
            // road through bends.
            var points = Array.ConvertAll(path.ControlPoints, point => offset.RelativeTo(point.RelativeTo(road.Transform)));
            var found = Get(points, absoluteTransform, lane);
            if (best == null || best.RelativeTransform.Position.LengthSquared() > found.RelativeTransform.Position.LengthSquared())
                best = found;
        }
        return best;
    }

    /// <summary>
    /// Needs at least two points, since the foot point is blended between the nearest one and a
    /// neighbour.
    /// </summary>
    private static GridTransform Get(SimpleTransform[] points, SimpleTransform pose, Lane lane)
    {
        var nearest = 0;
        for (var j = 1; j < points.Length; j++)
            if (DistanceTo(j) < DistanceTo(nearest))
                nearest = j;
        var other = FindNeighbour();

        // Distances of 1 and 3 put the foot a quarter of the way to the neighbour. This is exact
        // for a pose on the line between the points and approximate for one beside it.
        var foot = Path.Blend(points[nearest], points[other], DistanceTo(nearest) / (DistanceTo(nearest) + DistanceTo(other)));
        // The partial stretch is measured from the lower index, whichever point is nearer, so the
        // full stretches before it can simply be added.
        var before = Math.Min(nearest, other);
        var distance = Vector3.Distance(points[before].Position, foot.Position);
        for (var k = 0; k < before; k++)
            distance += Vector3.Distance(points[k].Position, points[k + 1].Position);

        var back = Quaternion.Inverse(foot.Rotation);
        return new(distance, new(Vector3.Transform(pose.Position - foot.Position, back), back * pose.Rotation), lane);

        float DistanceTo(int point) => Vector3.Distance(points[point].Position, pose.Position);

        int FindNeighbour()
        {
            if (nearest == 0)
                return 1;
            if (nearest == points.Length - 1)
                return nearest - 1;
            // With points at 0, 10 and 20, a pose at 12 is farther from the first point than the
            // stretch of 10, so it lies past the middle point and the next one is used. At 9 the
            // previous one is used.
            var isBehind = Vector3.Distance(points[nearest - 1].Position, points[nearest].Position) < DistanceTo(nearest - 1);
            return isBehind ? nearest + 1 : nearest - 1;
        }
    }
}
