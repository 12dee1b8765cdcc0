using Stage;

namespace Talvo.Track;

/// <summary>
/// A track position (road, lane and distance) and the scene object placed there. After <see cref="Move"/> or <see cref="SwapLane"/>, call
/// <see cref="RecalculateWorldPosition"/> to update the scene object.
/// </summary>
public partial class PathTransform : Script
{
    private Lane _lane;
    private Road? _road;
    private float _distance;
    private int _segment;

    /// <summary>The last computed world pose.</summary>
    public SimpleTransform simpleTransfrom { get; private set; } = SimpleTransform.Identity;

    public Road? Road => _road;
    public Lane Lane => _lane;
    public int Segment => _segment;

    /// <summary>Distance from the start of the current segment.</summary>
    public float DistanceOnSeqment => _distance;

    public static PathTransform Create(string name, Road? road, Lane lane, float distanceOnRoad)
    {
        var created = new SceneObject(name).Add<PathTransform>();
        created.SetPosition(road, lane, distanceOnRoad);
        return created;
    }

    public static PathTransform Create(string name, PathTransform pathTransform)
    {
        var created = new SceneObject(name).Add<PathTransform>();
        created.SetPosition(pathTransform, false);
        return created;
    }

    /// <summary>With a null road the scene object is not moved.</summary>
    public void SetPosition(Road? road, Lane lane, float distanceOnRoad)
    {
        _road = road;
        _lane = lane;
        if (!HasLanes(road))
            return;
        road.RoadLogicInstance.GetSegmentPosition(lane, distanceOnRoad, out _segment, out _distance);
        RecalculateWorldPosition(true);
    }

    public void SetPosition(Road road, Lane lane, int segment, float distanceOnSegment)
    {
        _road = road;
        _lane = lane;
        _segment = segment;
        _distance = distanceOnSegment;
        RecalculateWorldPosition(true);
    }

    public void SetPosition(PathTransform pathTransform, bool forceRecalculate)
    {
        _road = pathTransform._road;
        _lane = pathTransform._lane;
        _segment = pathTransform._segment;
        _distance = pathTransform._distance;
        SetWorldPose(pathTransform.Transform);
        if (forceRecalculate)
            RecalculateWorldPosition(true);
    }

    /// <summary>Preserves the fraction of the segment travelled, since segment lengths differ between lanes.</summary>
    public void SwapLane(Lane lane)
    {
        if (HasLanes(_road) && _road.RoadLogicInstance.GetSegmentLength(_lane, _segment) is > 0 and var length)
            _distance *= _road.RoadLogicInstance.GetSegmentLength(lane, _segment) / length;
        _lane = lane;
    }

    public float GetDistanceOnRoad() =>
        HasLanes(_road) ? _road.RoadLogicInstance.SegmentDistanceToRoadDistance(_lane, _segment, _distance) : 0;

    public void RecalculateWorldPosition(bool enableLanePositioning)
    {
        if (HasLanes(_road))
            CalculatePosition(_road.RoadLogicInstance, _segment, _distance, enableLanePositioning);
    }

    /// <summary>Places the scene object on the lane. Returns false without moving it if the distance is outside the lane.</summary>
    public bool CalculatePosition(RoadLogic logic, int segment, float distance, bool enableLanePositioning)
    {
        if (distance < 0 || distance > logic.GetLaneLength(_lane))
            return false;
        var pose = simpleTransfrom;
        logic.GetWorldPositionOnSegment(_lane, segment, distance, ref pose, enableLanePositioning);
        SetWorldPose(pose);
        return true;
    }

    private void SetWorldPose(SimpleTransform pose)
    {
        Transform.SetPose(pose.Position, pose.Rotation);
        simpleTransfrom = pose;
    }
}
