/*
 * Covers positions that move along linked roads, signed distances between them, and the links
 * themselves. The constructor joins roads of 70, 40 and 50, which therefore start at 0, 70 and 110
 * and end at 160; most expected values follow from these numbers. Move changes the road, lane and
 * distance, and RecalculateWorldPosition is called before a test reads the Transform. At a
 * junction the next road depends on the lane, and parentRoad and parentLane lead back.
 */
using Talvo.Track;
using static Talvo.Testing.TestRoads;

namespace Talvo.Tests.Track;

public class PathTransformTests : StageTest
{
    private readonly Road _first;
    private readonly Road _second;
    private readonly Road _third;

    public PathTransformTests()
    {
        (_first, _second, _third) = (Make(70), Make(40), Make(50));
        Join(_first, _second, _third);
    }

    [Fact]
    public void Moving_goes_on_from_road_to_road_and_stops_at_the_end_of_the_track()
    {
        var position = PathTransform.Create("Runner", _first, Lane.Left1, 65);
        // 65 + 50 = 115 passes over the whole second road and ends 5 into the third, which starts
        // at 110.
        position.Move(50);
        position.RecalculateWorldPosition(true);
        Assert.Equal((_third, Lane.Left1, 5), (position.Road!, position.Lane, position.GetDistanceOnRoad()));
        Assert.Equal(new(-1.4f, 0, 115), position.Transform.Position);

        // The track ends before the 500 are used up, so the position stays at the end of the third
        // road, 50 along it and 160 in the world.
        position.Move(500);
        position.RecalculateWorldPosition(true);
        Assert.Equal((_third, 50), (position.Road!, position.GetDistanceOnRoad()));
        Assert.Equal(new(-1.4f, 0, 160), position.Transform.Position);
    }

    [Theory]
    [InlineData(10, 0, 50)]
    [InlineData(45, 0, 15)]
    [InlineData(500, 0, 0)]
    public void Moving_back_goes_over_one_road_and_never_before_its_start(float length, int road, float distance)
    {
        var position = PathTransform.Create("Runner", _second, Lane.Middle, road);
        // From 0 on the second road, 20 back gives 70 - 20 = 50 on the first, and 55 back gives
        // 15. With 510 the distance stops at 0, as no road comes before the first.
        position.Move(-length - 10);
        Assert.Equal((_first, distance), (position.Road!, position.GetDistanceOnRoad()));
    }

    [Fact]
    public void Changing_lanes_keeps_the_fraction_of_the_segment()
    {
        var road = Make(10, Lane.Middle);
        var right = Straight(12, Lane.Right1);
        // This path is added by hand after Make, so its distances have to be measured here before
        // the lane swap uses them.
        right.InitDistanceCache();
        road.RoadLogicInstance.Paths = [.. road.RoadLogicInstance.Paths, right];
        var position = PathTransform.Create("Runner", road, Lane.Middle, 5);
        // 5 of 10 is half of the segment, so the position lands at half of 12.
        position.SwapLane(Lane.Right1);
        Assert.Equal(6, position.DistanceOnSeqment, 0.001);
    }

    [Fact]
    public void Distances_along_the_track_have_a_sign()
    {
        var early = PathTransform.Create("Early", _first, Lane.Middle, 60);
        var late = PathTransform.Create("Late", _third, Lane.Middle, 5);
        // The later position is at 110 + 5 = 115 along the track and the early one at 60. The sign
        // is positive when the second position lies ahead of the first.
        Assert.Equal(55, PathTransform.GetDirectionalDistanceBetween(early, late));
        Assert.Equal(-55, PathTransform.GetDirectionalDistanceBetween(late, early));
        Assert.Equal(-20, PathTransform.GetDirectionalDistanceBetween(_first, Lane.Middle, 50, _first, 30));
        // A road that is not linked to the first gives 0, the same result as for two equal
        // positions.
        Assert.Equal(0, PathTransform.GetDirectionalDistanceBetween(_first, Lane.Middle, 50, Make(10), 5));
    }

    [Fact]
    public void A_junction_sends_each_lane_to_a_road_of_its_own()
    {
        var (left, right) = (Make(30, Lane.Middle), Make(30, Lane.Middle));
        MakeJunction(_third, (Lane.Left1, Lane.Middle, left), (Lane.Right1, Lane.Middle, right));

        var position = PathTransform.Create("Runner", _third, Lane.Right1, 45);
        position.Move(10);
        Assert.Equal((right, Lane.Middle, 5), (position.Road!, position.Lane, position.GetDistanceOnRoad()));
        // The way back relies on parentLane: the runner is on Middle of the branch but has to
        // return to Right1, the lane the branch leaves from.
        position.Move(-10);
        Assert.Equal((_third, Lane.Right1, 45), (position.Road!, position.Lane, position.GetDistanceOnRoad()));

        // Middle has no connection of its own here and falls to the first branch.
        var unconnected = PathTransform.Create("Runner", _third, Lane.Middle, 45);
        unconnected.Move(10);
        Assert.Equal(left, unconnected.Road);
    }

    [Fact]
    public void A_disconnected_road_is_unlinked_from_its_neighbours()
    {
        _first.Disconnect();
        // The track now runs second, third, first, so the distance is 40 - 10 on the second road
        // plus 15 on the third, 45 in all. GetRoadsBetween lists the roads in track order although
        // its arguments are given the other way round.
        Join(_third, _first);
        Assert.Null(_second.parentRoad);
        Assert.Equal(45, PathTransform.GetDirectionalDistanceBetween(_second, Lane.Middle, 10, _third, 15));
        Assert.Equal([_second, _third, _first], PathTransform.GetRoadsBetween(_first, _second));
    }

    [Fact]
    public void A_follower_walks_on_when_it_is_sent_to_the_next_road()
    {
        var mover = new PathMover();
        var overflow = 0f;
        // The mover reports how far the distance goes beyond the road, 75 - 70 = 5, and leaves the
        // jump to the handler. The caller then asks again with that rest to get the pose on the
        // new road, 70 + 5 = 75 in the world.
        mover.EndOfRoad += (_, rest) =>
        {
            overflow = rest;
            mover.JumpToNextRoad();
        };
        mover.Init(_first);
        var pose = SimpleTransform.Identity;
        mover.CalculateSimpleTransformForRoad(Lane.Middle, false, 69, ref pose);
        Assert.Equal(At(69), pose);
        mover.CalculateSimpleTransformForRoad(Lane.Middle, false, 75, ref pose);
        mover.CalculateSimpleTransformForRoad(Lane.Middle, false, overflow, ref pose);
        Assert.Equal((_second, At(75)), (mover.ActualRoad!, pose));
    }

    /// <summary>
    /// Sets the links in both directions by hand: the junction finds a branch by the lane it leaves
    /// from, and the branch remembers that lane for the way back.
    /// </summary>
    private static void MakeJunction(Road junction, params (Lane From, Lane To, Road Road)[] branches)
    {
        junction.RoadLogicInstance.UseLaneConnection = true;
        junction.RoadLogicInstance.LaneConnections =
        [
            .. branches.Select(branch => new LaneConnection { From = branch.From, To = branch.To }),
        ];
        foreach (var (from, _, road) in branches)
        {
            junction.laneConnectchildren[from] = road;
            road.parentRoad = junction;
            road.parentLane = from;
        }
    }
}
