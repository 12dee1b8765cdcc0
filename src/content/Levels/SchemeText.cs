using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Levels;

/// <summary>Serializes a scheme to the game's text format, with each object positioned on its lane's path.</summary>
internal static class SchemeText
{
    /// <param name="lanes">Must be initialized, so that each lane has its own path.</param>
    public static string Write(RoadType roadType, IEnumerable<SchemePlacement> placements, RoadLogic lanes) =>
        new LaneObjectScheme(
            roadType,
            placements.Select(
                (placement, i) =>
                    new LaneObjectSpawner(
                        ID: i + 1,
                        ParentID: placement.Parent + 1 ?? 0,
                        placement.Speed,
                        placement.StartMovingDistance,
                        placement.LaneObject,
                        PoseOf(placement, lanes)
                    )
            )
        ).ToString();

    /// <summary>
    /// Measures the distance along the course that all lanes share, so that a row of objects stands square to the road in a bend too.
    /// </summary>
    private static SimpleTransform PoseOf(SchemePlacement placement, RoadLogic lanes)
    {
        var lane = LaneEnumExtension.ParseLane(placement.Lane);
        var points = lanes.GetLanePath(lane)!.ControlPoints;
        var offset = lanes.GetLaneOffset(lane).Position;
        var next = Math.Clamp(Array.FindIndex(points, point => DistanceOf(point) > placement.Distance), 1, points.Length - 1);
        var (from, to) = (points[next - 1], points[next]);
        var t = (placement.Distance - DistanceOf(from)) / (DistanceOf(to) - DistanceOf(from));
        return new(
            Vector3.Lerp(from.Position, to.Position, t) + new Vector3(0, placement.Height, 0),
            Geometry.Blend(from.Rotation, to.Rotation, t)
        );

        float DistanceOf(SimpleTransform point) => (point.Position - Vector3.Transform(offset, point.Rotation)).Z;
    }
}
