using Stage;

namespace Talvo.Track;

/// <summary>
/// The way along the lanes of a road: control points in the road's space, joined by straight lines. Some of them begin a new segment.
/// The road's logic prepares it once; from then on it is only read.
/// </summary>
[Authored]
public partial class Path
{
    public Lane LanesToApplyPath;

    /// <summary>The control points are to be smoothed.</summary>
    public bool IsCurve;

    /// <summary>How many points of the smooth curve stand for each control point.</summary>
    public int smoothness = 2;
    public SimpleTransform[] ControlPoints = [];

    /// <summary>The control points, apart from the first, that begin a segment.</summary>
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

    /// <summary>As authored, before they were smoothed.</summary>
    public SimpleTransform[]? originalControlePoints;

    public SimpleTransform GetFirstControlPoint() => ControlPoints[0];

    public SimpleTransform GetLastControlPoint() => ControlPoints[^1];

    public float GetDistance() => _distance;

    /// <summary>0 behind the last segment.</summary>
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

    /// <summary>False behind the path's end, where the distance counts from the first segment on.</summary>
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

    /// <summary>False before the segment's start and from its end on.</summary>
    public bool GetPositionOnPath(int segment, float distanceOnSegment, out SimpleTransform localPosition)
    {
        if (segment < _segmentDistanceCache.Length)
            return FindPosition(_realSegmentPoints[segment], _realSegmentPoints[segment + 1], distanceOnSegment, out localPosition);
        localPosition = default;
        return false;
    }

    /// <summary>False before the path's start and from its end on.</summary>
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
