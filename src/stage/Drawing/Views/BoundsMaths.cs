/*
 * Computes axis-aligned boxes, held as a center and half-sizes, from a set of points or from a box
 * moved by a matrix.
 */
using System.Numerics;

namespace Stage;

internal static class BoundsMaths
{
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        // No points give the default box rather than a failing read of the first point.
        if (points.IsEmpty)
            return default;
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
        {
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        return new((low + high) / 2, (high - low) / 2);
    }

    /// <summary>Returns the axis-aligned box that encloses the transformed box.</summary>
    public static Bounds Moved(this in Bounds bounds, in Matrix4x4 move)
    {
        // Each matrix row is where one box axis lands, and absolute values add up its reach:
        // extents (2, 1, 1) turned 90 degrees about z become (1, 2, 1).
        var x = Vector3.Abs(new(move.M11, move.M12, move.M13)) * bounds.Extents.X;
        var y = Vector3.Abs(new(move.M21, move.M22, move.M23)) * bounds.Extents.Y;
        var z = Vector3.Abs(new(move.M31, move.M32, move.M33)) * bounds.Extents.Z;
        return new(Vector3.Transform(bounds.Center, move), x + y + z);
    }
}
