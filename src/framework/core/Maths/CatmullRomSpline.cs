using System.Numerics;

namespace Korvat.Utils;

/// <summary>A spline that passes through its control points.</summary>
public sealed class CatmullRomSpline
{
    private Vector3[]? _controlPoints;

    /// <summary>Uses the given array without copying it.</summary>
    public CatmullRomSpline(Vector3[]? controlPoints) => SetControlPoints(controlPoints);

    public CatmullRomSpline(List<Vector3>? controlPoints) => SetControlPoints(controlPoints);

    /// <summary>The number of sections between control points; 0 with fewer than four points.</summary>
    public int SectionCount => _controlPoints is { Length: >= 4 } points ? points.Length - 1 : 0;

    /// <summary>Uses the given array without copying it.</summary>
    public void SetControlPoints(Vector3[]? controlPoints) => _controlPoints = controlPoints;

    /// <summary>Copies the points. A null or empty list is ignored.</summary>
    public void SetControlPoints(List<Vector3>? controlPoints)
    {
        if (controlPoints is not { Count: > 0 })
            return;
        if (_controlPoints?.Length != controlPoints.Count)
            _controlPoints = new Vector3[controlPoints.Count];
        controlPoints.CopyTo(_controlPoints);
    }

    /// <summary>Evaluates the spline from the second control point (t = 0) to the second-last, one section per unit of t.</summary>
    public Vector3 GetPoint(float t)
    {
        var points = Points();
        t = MathUtils.Clamp(t, 0, points.Length - 3);
        // The last point is evaluated as the end of the previous section.
        var segment = Math.Max(0, (int)MathF.Ceiling(t) - 1);
        return GetPoint(t - segment, segment);
    }

    public Vector3 GetPoint(float t, int segment)
    {
        var points = Points();
        return Evaluate(points[segment], points[segment + 1], points[segment + 2], points[segment + 3], t);
    }

    /// <summary>Evaluates the spline from the first control point (t = 0) to the last (t = 1), with z set to 0.</summary>
    public Vector3 Evaluate2D(float t)
    {
        var points = Points();
        var along = MathUtils.Clamp(t, 0, 1) * SectionCount;
        var section = Math.Min((int)along, SectionCount - 1);
        return Evaluate2D(
            points[Math.Max(section - 1, 0)],
            points[section],
            points[section + 1],
            points[Math.Min(section + 2, SectionCount)],
            along - section
        );
    }

    /// <summary>Interpolates between p1 (t = 0) and p2 (t = 1).</summary>
    public static Vector3 Evaluate(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        0.5f * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (t * t) + (3 * p1 - p0 - 3 * p2 + p3) * (t * t * t));

    public static void Evaluate(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t, ref Vector3 point) =>
        point = Evaluate(p0, p1, p2, p3, t);

    public static Vector3 Evaluate2D(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) => Evaluate(p0, p1, p2, p3, t) with { Z = 0 };

    /// <summary>Leaves the point's z unchanged.</summary>
    public static void Evaluate2D(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t, ref Vector3 point) =>
        point = Evaluate(p0, p1, p2, p3, t) with { Z = point.Z };

    private Vector3[] Points() =>
        SectionCount > 0 ? _controlPoints! : throw new ArgumentOutOfRangeException(null, "A spline needs at least four control points.");
}
