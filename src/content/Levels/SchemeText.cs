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

    private static SimpleTransform PoseOf(SchemePlacement placement, RoadLogic lanes)
    {
        var path = lanes.GetLanePath(LaneEnumExtension.ParseLane(placement.Lane))!;
        var next = Math.Clamp(
            Array.FindIndex(path.ControlPoints, point => point.Position.Z > placement.Distance),
            1,
            path.ControlPoints.Length - 1
        );
        var (from, to) = (path.ControlPoints[next - 1], path.ControlPoints[next]);
        var t = (placement.Distance - from.Position.Z) / (to.Position.Z - from.Position.Z);
        return new(
            Vector3.Lerp(from.Position, to.Position, t) + new Vector3(0, placement.Height, 0),
            Geometry.Blend(from.Rotation, to.Rotation, t)
        );
    }
}
