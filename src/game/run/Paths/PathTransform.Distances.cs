namespace Talvo.Track;

/// <content>Distance queries along the track.</content>
public partial class PathTransform
{
    private static readonly List<Road> Between = [];

    /// <summary>The roads from the earlier to the later one, inclusive. Empty if they are not connected.</summary>
    public static List<Road> GetRoadsBetween(Road r1, Road r2)
    {
        var roads = new List<Road>();
        CollectRoadsBetween(r1, r2, roads);
        return roads;
    }

    /// <inheritdoc cref="GetDirectionalDistanceBetween(Road, Lane, float, Road, float)"/>
    public static float GetDirectionalDistanceBetween(PathTransform first, PathTransform second) =>
        GetDirectionalDistanceBetween(first._road, first._lane, first.GetDistanceOnRoad(), second._road, second.GetDistanceOnRoad());

    /// <summary>Signed distance from the first position to the second along the track; 0 if they are not connected.</summary>
    public static float GetDirectionalDistanceBetween(Road? froad, Lane flane, float fdistance, Road? sroad, float sdistance)
    {
        if (froad == null || sroad == null)
            return 0;
        CollectRoadsBetween(froad, sroad, Between);
        if (Between.Count == 0)
            return 0;
        var distance = sdistance - fdistance;
        var isAhead = Between[0] == froad;
        for (var i = 0; i < Between.Count - 1; i++)
        {
            var length = Between[i].RoadLogicInstance.GetLaneLength(flane);
            distance += isAhead ? length : -length;
        }
        return distance;
    }

    private static void CollectRoadsBetween(Road r1, Road r2, List<Road> roads)
    {
        if (!TryGoBack(r2, r1, roads))
            TryGoBack(r1, r2, roads);
        roads.Reverse();
    }

    /// <summary>Walks up the parent links, which are unambiguous even after a junction.</summary>
    private static bool TryGoBack(Road later, Road earlier, List<Road> roads)
    {
        roads.Clear();
        for (var road = later; road != null; road = road.parentRoad)
        {
            roads.Add(road);
            if (road == earlier)
                return true;
        }
        roads.Clear();
        return false;
    }
}
