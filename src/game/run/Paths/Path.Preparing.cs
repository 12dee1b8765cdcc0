/*
 * Prepares a path for the distance lookups, which read the lengths cached here between control
 * points, per segment and in total. Smoothing and other changes to the points must come before
 * InitDistanceCache, because a valid cache is not recomputed.
 */
using System.Numerics;
using Stage;

namespace Talvo.Track;

/// <content>Path preparation: smoothing, copying per lane and caching distances.</content>
public partial class Path
{
    /// <summary>Smooths the control points and keeps the originals in <see cref="originalControlePoints"/>.</summary>
    public SimpleTransform[] ProcessControlePoints()
    {
        // A second call would store the smoothed points as the originals and smooth them again.
        originalControlePoints = ControlPoints;
        return ControlPoints = MakeSmoothCurve(ControlPoints, smoothness);
    }

    /// <summary>Samples one Bézier curve defined by the points from the first segment point on. Earlier points are unchanged.</summary>
    public SimpleTransform[] MakeSmoothCurve(SimpleTransform[] points, int smoothness)
    {
        // With six points, a first segment point of 2 and a smoothness of 2, points 0 and 1 stay
        // and the other four become eight samples. That segment index therefore still marks the
        // start of the curve.
        var start = SegmentPoints.Length > 0 ? Math.Min(SegmentPoints[0], points.Length - 1) : 0;
        var controlPoints = points[start..];
        var samples = new SimpleTransform[controlPoints.Length * Math.Max(smoothness, 1)];
        samples[0] = controlPoints[0];
        for (var j = 1; j < samples.Length; j++)
        {
            // The divisor makes the last sample fall exactly on the end point. A single sample
            // never enters the loop, so it cannot divide by zero.
            samples[j] = SampleCurve(controlPoints, (float)j / (samples.Length - 1));
            // The end keeps its authored rotation, as the first sample does; those between face
            // along the curve.
            if (j == samples.Length - 1)
                samples[j].Rotation = controlPoints[^1].Rotation;
        }
        return [.. points[..start], .. samples];
    }

    /// <summary>The copy's distance cache is invalidated.</summary>
    public Path Copy()
    {
        // The clone shares its arrays with the source, so the two that define the path are
        // duplicated. The cache arrays stay shared until InitDistanceCache replaces them.
        var copy = (Path)MemberwiseClone();
        copy.ControlPoints = [.. ControlPoints];
        copy.SegmentPoints = [.. SegmentPoints];
        copy.isDistanceCached = false;
        return copy;
    }

    /// <summary>Computes the cached distances unless they are already valid.</summary>
    public void InitDistanceCache()
    {
        if (isDistanceCached)
            return;
        _distanceCache = new float[ControlPoints.Length - 1];
        for (var i = 0; i < _distanceCache.Length; i++)
            _distanceCache[i] = Vector3.Distance(ControlPoints[i].Position, ControlPoints[i + 1].Position);
        _distance = _distanceCache.Sum();
        // The order matters: segment sums need both the point distances and the segment bounds.
        InitSegments();
        InitSegmentDistanceCache();
        isDistanceCached = true;
    }

    /// <summary>
    /// Ten points with a segment point at 4 give the bounds 0, 4 and 9, hence two segments.
    /// </summary>
    public void InitSegments() => _realSegmentPoints = [0, .. SegmentPoints, ControlPoints.Length - 1];

    public void InitSegmentDistanceCache()
    {
        _segmentDistanceCache = new float[_realSegmentPoints.Length - 1];
        // Entry i is the stretch from point i to i + 1, so the exclusive range end fits: bounds 4
        // and 9 sum entries 4 to 8.
        for (var i = 0; i < _segmentDistanceCache.Length; i++)
            _segmentDistanceCache[i] = _distanceCache[_realSegmentPoints[i].._realSegmentPoints[i + 1]].Sum();
    }

    /// <summary>
    /// Blends neighbouring points by t, one fewer each round, until a single point on the curve is
    /// left.
    /// </summary>
    private static SimpleTransform SampleCurve(SimpleTransform[] controlPoints, float t)
    {
        var points = Array.ConvertAll(controlPoints, point => point.Position);
        var direction = Vector3.Zero;
        for (var left = points.Length - 1; left > 0; left--)
        {
            // The value from the last round, when two points remain, is the one used: the curve's
            // direction at t.
            direction = points[1] - points[0];
            for (var i = 0; i < left; i++)
                points[i] = Vector3.Lerp(points[i], points[i + 1], t);
        }
        return new(points[0], Geometry.LookRotation(direction));
    }
}
