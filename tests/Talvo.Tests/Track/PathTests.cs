/*
 * Checks the geometry beneath the roads: neighbouring lanes, poses as text and relative to a
 * parent, distances along a path, and the smoothing of control points. Distance lookups rely on
 * the cache built by InitDistanceCache, which Measured calls once the points are set; the
 * smoothing tests call ProcessControlePoints without it. At takes z first and then x, so expected
 * distances can be read straight from the z values.
 */
using System.Numerics;
using Talvo.Track;
using static Talvo.Testing.TestRoads;
using Path = Talvo.Track.Path;

namespace Talvo.Tests.Track;

public class PathTests
{
    /// <summary>
    /// ThreeLanes is a set of lanes, and shifting it gives the same single lane as shifting Middle.
    /// </summary>
    [Theory]
    [InlineData(Lane.Left2, Lane.Left2, Lane.Left1)]
    [InlineData(Lane.Middle, Lane.Left1, Lane.Right1)]
    [InlineData(Lane.Right2, Lane.Right1, Lane.Right2)]
    [InlineData(ThreeLanes, Lane.Left1, Lane.Right1)]
    public void Lanes_lie_side_by_side_and_the_outermost_stays(Lane lane, Lane left, Lane right) =>
        Assert.Equal((left, right), (lane.ShiftLeft(), lane.ShiftRight()));

    [Fact]
    public void A_pose_is_written_as_seven_numbers_and_read_back()
    {
        var pose = new SimpleTransform(new(1.5f, 0, -2), Quaternion.Identity);
        Assert.Equal("1.5;0;-2;0;0;0;1", pose.ToString());
        // Reading tolerates spaces and exponents and ignores what follows the seventh number,
        // whereas fewer than seven numbers are refused.
        Assert.Equal(pose, SimpleTransform.Parse("1.5; 0 ;-2e0;0;0;0;1;99"));
        Assert.Throws<FormatException>(() => SimpleTransform.Parse("1;2;3"));
    }

    [Fact]
    public void A_pose_is_turned_and_moved_with_its_parent()
    {
        var parent = new SimpleTransform(new(10, 0, 0), Geometry.FromEuler(new(0, 90, 0)));
        // The parent's turn by 90 degrees maps forward z to x, so a point 2 ahead of a parent at x
        // 10 lies at x 12.
        var pose = At(2).RelativeTo(parent);
        Assert.True(Geometry.AreSame(new(12, 0, 0), pose.Position));
        Assert.Equal(90, Geometry.ToEuler(pose.Rotation).Y, 0.001);
    }

    /// <summary>
    /// The split at control point 1 gives segment 0 the range from 0 to 10 and segment 1 that from
    /// 10 to 30. A segment includes its start but not its end, so 10 already lies in segment 1. A
    /// negative distance counts as segment 0, while the end of the path gives false with segment 0
    /// and the distance unchanged.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, -1, true)]
    [InlineData(9, 0, 9, true)]
    [InlineData(10, 1, 0, true)]
    [InlineData(29, 1, 19, true)]
    [InlineData(30, 0, 30, false)]
    public void A_distance_lies_in_one_segment(float distance, int segment, float onSegment, bool isOnPath)
    {
        var path = Measured([At(0), At(10), At(20), At(30)], [1]);
        Assert.Equal(isOnPath, path.GetSegmentPosition(distance, out var foundSegment, out var foundDistance));
        Assert.Equal((segment, onSegment), (foundSegment, foundDistance));
    }

    [Fact]
    public void Poses_lie_between_the_control_points_up_to_the_end_of_the_segment()
    {
        var path = Measured([At(0), At(10), At(20)], []);
        Assert.Equal((20, 20), (path.GetSegmentLength(0), path.GetControlPointDistance(2)));
        Assert.True(path.GetPositionOnPath(0, 12.5f, out var pose));
        Assert.Equal(At(12.5f), pose);
        Assert.False(path.GetPositionOnPath(0, 20, out _));
        Assert.False(path.GetPositionOnPath(1, 0, out _));
        // GetSegmentPosition accepts a negative distance, but there is no pose for one.
        Assert.False(path.GetPositionOnPath(-0.1f, out _));
    }

    [Fact]
    public void A_smoothed_path_runs_from_its_first_point_to_its_last()
    {
        var turned = new SimpleTransform(new(10, 0, 20), Geometry.FromEuler(new(0, 90, 0)));
        var path = new Path { ControlPoints = [At(0), At(10), At(20), turned] };
        var points = path.ProcessControlePoints();
        Assert.Equal(8, points.Length);
        Assert.Equal(At(0), points[0]);
        Assert.True(Geometry.AreSame(turned.Position, points[^1].Position));
        Assert.Equal(turned.Rotation, points[^1].Rotation);
        // Point 4 has to lie within the turn, so its yaw is strictly between the 0 and 90 degrees
        // of the two ends.
        Assert.InRange(Geometry.ToEuler(points[4].Rotation).Y, 1, 89);
        // Z may not run backwards, as it would if the smoothed curve overshot a control point.
        Assert.All(points.Zip(points.Skip(1)), pair => Assert.True(pair.First.Position.Z <= pair.Second.Position.Z));
    }

    [Fact]
    public void Smoothing_leaves_the_first_segment_as_it_is()
    {
        // The first segment, from 0 to 20, keeps its points, even the one 3 to the side. In the
        // second, the gap from 20 to 35 is divided into three steps of 5.
        var path = new Path { ControlPoints = [At(0), At(10, 3), At(20), At(35)], SegmentPoints = [2] };
        Assert.Equal([0, 10, 20, 25, 30, 35], path.ProcessControlePoints().Select(point => MathF.Round(point.Position.Z, 3)));
        Assert.Equal(3, path.ControlPoints[1].Position.X);
    }

    private static Path Measured(SimpleTransform[] points, int[] segmentPoints)
    {
        var path = new Path { ControlPoints = points, SegmentPoints = segmentPoints };
        path.InitDistanceCache();
        return path;
    }
}
