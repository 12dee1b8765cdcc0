using Talvo.Art.Streets;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Builds the lane paths of a road from its course.</summary>
internal static class StreetLanes
{
    public const Lane AllThree = Lane.Left1 | Lane.Middle | Lane.Right1;

    public static RoadLogic Make(string name, StreetCourse course, float laneWidth)
    {
        var lanes = Begin(name, Follow(AllThree, course));
        lanes.LaneSize = laneWidth;
        return lanes;
    }

    /// <summary>Straight lanes plus a fourth lane on the right, which is closed until a trigger opens it.</summary>
    public static RoadLogic MakeWithPlatform(string name) => Begin(name, Follow(AllThree | Lane.Right2, StreetCourse.Straight));

    /// <summary>The outer lanes diverge; each ends as the middle lane of a separate road.</summary>
    public static RoadLogic MakeFork(string name)
    {
        var lanes = Begin(
            name,
            Follow(Lane.Left1, Parting(-1)),
            Follow(Lane.Middle, StreetCourse.Straight),
            Follow(Lane.Right1, Parting(1))
        );
        lanes.UseLaneConnection = true;
        lanes.LaneConnections = [new() { From = Lane.Left1, To = Lane.Middle }, new() { From = Lane.Right1, To = Lane.Middle }];
        lanes._onReviveDoNotMoveBackToIt = true;
        return lanes;

        static StreetCourse Parting(float side) =>
            StreetCourse.Straight with
            {
                SidewaysAt = z => side * ForkLayout.PartingAt(z) * (ForkLayout.Exit - RoadLayout.LaneWidth) / ForkLayout.Exit,
            };
    }

    private static RoadLogic Begin(string name, params Talvo.Track.Path[] paths)
    {
        var lanes = SceneObject.Template(name).Add<RoadLogic>();
        lanes.EnabledLanes = AllThree;
        lanes.Paths = paths;
        lanes.ConnectionPoint.point = new(new(0, 0, StreetDraft.Length), Quaternion.Identity);
        return lanes;
    }

    private static Talvo.Track.Path Follow(Lane lanes, StreetCourse course) =>
        new() { LanesToApplyPath = lanes, ControlPoints = ControlPointsOf(course) };

    /// <summary>One control point per ground row. Both end points face straight ahead to match the neighbouring roads.</summary>
    private static SimpleTransform[] ControlPointsOf(StreetCourse course)
    {
        var steps = course == StreetCourse.Straight ? 1 : (int)(StreetDraft.Length / StreetDraft.RowLength);
        return
        [
            .. Enumerable
                .Range(0, steps + 1)
                .Select(step =>
                {
                    var z = StreetDraft.Length * step / steps;
                    var ahead = course.PointAt(z + 0.5f) - course.PointAt(z - 0.5f);
                    return new SimpleTransform(
                        course.PointAt(z),
                        step == 0 || step == steps ? Quaternion.Identity : Geometry.LookRotation(ahead)
                    );
                }),
        ];
    }
}
