using Stage;

namespace Talvo.Track;

/// <summary>
/// A polyline of control points in road space, divided into segments. <see cref="RoadLogic"/> prepares it once; after that it is read-only.
/// </summary>
[Authored]
public partial class Path
{
    public Lane LanesToApplyPath;

    /// <summary>Whether the control points are smoothed.</summary>
    public bool IsCurve;

    /// <summary>Curve samples per control point.</summary>
    public int smoothness = 2;
    public SimpleTransform[] ControlPoints = [];

    /// <summary>Indices of the control points that start a segment, excluding the first point.</summary>
    public int[] SegmentPoints = [];

    [Authored]
    private int[] _realSegmentPoints = [];

    [Authored]
    private float[] _segmentDistanceCache = [];

    [Authored]
    private float[] _distanceCache = [];

    [Authored]
    private float _distance;

    public bool isDistanceCached;

    /// <summary>The control points before smoothing.</summary>
    public SimpleTransform[]? originalControlePoints;

    public SimpleTransform GetFirstControlPoint() => ControlPoints[0];

    public SimpleTransform GetLastControlPoint() => ControlPoints[^1];

    public float GetDistance() => _distance;

    /// <summary>Returns 0 past the last segment.</summary>
    public float GetSegmentLength(int segment) => segment < _segmentDistanceCache.Length ? _segmentDistanceCache[segment] : 0;

    public float GetDistanceToSegmentStart(int segment)
    {
        var distance = 0f;
        for (var i = 0; i < segment; i++)
            distance += _segmentDistanceCache[i];
        return distance;
    }

    public float GetControlPointDistance(int index)
    {
        if (index >= ControlPoints.Length)
            return _distance;
        var distance = 0f;
        for (var i = 0; i < index; i++)
            distance += _distanceCache[i];
        return distance;
    }

    /// <summary>Returns false past the end of the path, with segment 0 and the distance unchanged.</summary>
    public bool GetSegmentPosition(float distanceOnRoad, out int segment, out float distanceOnSegment)
    {
        var start = 0f;
        for (segment = 0; segment < _segmentDistanceCache.Length; segment++)
        {
            distanceOnSegment = distanceOnRoad - start;
            start += _segmentDistanceCache[segment];
            if (distanceOnRoad < start)
                return true;
        }
        segment = 0;
        distanceOnSegment = distanceOnRoad;
        return false;
    }

    /// <summary>Returns false if the distance is negative or not less than the segment's length.</summary>
    public bool GetPositionOnPath(int segment, float distanceOnSegment, out SimpleTransform localPosition)
    {
        if (segment < _segmentDistanceCache.Length)
            return FindPosition(_realSegmentPoints[segment], _realSegmentPoints[segment + 1], distanceOnSegment, out localPosition);
        localPosition = default;
        return false;
    }

    /// <summary>Returns false if the distance is negative or not less than the path's length.</summary>
    public bool GetPositionOnPath(float distance, out SimpleTransform localPosition) =>
        FindPosition(0, ControlPoints.Length - 1, distance, out localPosition);

    private bool FindPosition(int first, int last, float distance, out SimpleTransform localPosition)
    {
        localPosition = default;
        if (distance < 0)
            return false;
        for (var i = first; i < last; i++)
        {
            if (distance < _distanceCache[i])
            {
                localPosition = Blend(ControlPoints[i], ControlPoints[i + 1], distance / _distanceCache[i]);
                return true;
            }
            distance -= _distanceCache[i];
        }
        return false;
    }

    internal static SimpleTransform Blend(SimpleTransform from, SimpleTransform to, float t) =>
        new(Geometry.Lerp(from.Position, to.Position, t), Geometry.Blend(from.Rotation, to.Rotation, t));
}
