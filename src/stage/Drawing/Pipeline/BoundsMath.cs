/*
 * Computes axis-aligned boxes, held as centre and half size, from points or from another box and a
 * matrix.
 */
using System.Numerics;

namespace Stage;

internal static class BoundsMath
{
    public static Bounds FromPoints(ReadOnlySpan<Vector3> points)
    {
        // No points give an empty box at the origin.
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
    public static Bounds Transformed(this in Bounds bounds, in Matrix4x4 matrix)
    {
        // Absolute values add up each axis's largest reach. Extents of (1, 1, 0) turned 45 degrees
        // about Z become about (1.41, 1.41, 0).
        var x = Vector3.Abs(new(matrix.M11, matrix.M12, matrix.M13)) * bounds.Extents.X;
        var y = Vector3.Abs(new(matrix.M21, matrix.M22, matrix.M23)) * bounds.Extents.Y;
        var z = Vector3.Abs(new(matrix.M31, matrix.M32, matrix.M33)) * bounds.Extents.Z;
        return new(Vector3.Transform(bounds.Center, matrix), x + y + z);
    }
}
