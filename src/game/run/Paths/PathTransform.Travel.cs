using System.Diagnostics.CodeAnalysis;
using Stage;

namespace Talvo.Track;

/// <content>Movement along lanes and across roads.</content>
public partial class PathTransform
{
    /// <summary>Moves along the lane, backwards for a negative length. Clamps at the end of the track.</summary>
    public void Move(float lengthToMove)
    {
        if (!CanMoveOnRoad(_road, _lane))
            return;
        GetRoadAtDistanceFrom(_road, _lane, GetDistanceOnRoad() + lengthToMove, out _road, out _lane, out var distance);
        _road!.RoadLogicInstance.GetSegmentPosition(_lane, distance, out _segment, out _distance);
    }

    /// <summary>Places this transform a distance ahead of another one, and updates its scene object.</summary>
    /// <param name="lane">Null stays in the other transform's lane.</param>
    public void PlaceAhead(PathTransform other, float distance, Lane? lane = null)
    {
        SetPosition(other, forceRecalculate: false);
        Move(distance);
        SwapLane(lane ?? _lane);
        RecalculateWorldPosition(true);
    }

    public static bool CanMoveOnRoad([NotNullWhen(true)] Road? road, Lane lane) =>
        HasLanes(road) && road.RoadLogicInstance.GetLaneLength(lane) > 0;

    /// <summary>
    /// Finds the position at a distance from the start of a road's lane. Forwards it clamps at the end of the track; backwards it clamps at
    /// the start of the previous road.
    /// </summary>
    public static void GetRoadAtDistanceFrom(
        Road? startRoad,
        Lane lane,
        float distance,
        out Road? newRoad,
        out Lane newLane,
        out float distanceOnNewRoad
    )
    {
        newRoad = startRoad;
        newLane = lane;
        distanceOnNewRoad = distance;
        if (distance >= 0)
            GoAhead(ref newRoad, ref newLane, ref distanceOnNewRoad);
        else if (startRoad.Exists())
            GoBack(ref newRoad, ref newLane, ref distanceOnNewRoad);
    }

    private static void GoAhead(ref Road? road, ref Lane lane, ref float distance)
    {
        var (nextRoad, nextLane, rest) = (road, lane, distance);
        while (CanMoveOnRoad(nextRoad, nextLane))
        {
            (road, lane) = (nextRoad, nextLane);
            var length = road.RoadLogicInstance.GetLaneLength(lane);
            distance = Math.Min(rest, length);
            if (rest < length)
                return;
            rest -= length;
            nextRoad = road.GetNextRoad(ref nextLane);
        }
    }

    private static void GoBack(ref Road? road, ref Lane lane, ref float distance)
    {
        var parent = road!.parentRoad;
        var parentLane = HasLanes(parent) && parent.RoadLogicInstance.UseLaneConnection ? road.parentLane : lane;
        if (CanMoveOnRoad(parent, parentLane))
        {
            (road, lane) = (parent, parentLane);
            distance += parent.RoadLogicInstance.GetLaneLength(parentLane);
        }
        distance = Math.Max(distance, 0);
    }

    private static bool HasLanes([NotNullWhen(true)] Road? road) => road.Exists() && road.RoadLogicInstance.Exists();
}
