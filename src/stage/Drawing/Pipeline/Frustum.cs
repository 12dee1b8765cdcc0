/*
 * Culls boxes against a camera's view. The constructor derives six planes from the combined
 * matrix, and Intersects rejects a box as soon as it lies wholly behind one of them.
 */
using System.Numerics;

namespace Stage;

/// <summary>The six inward-facing planes of a view frustum.</summary>
internal readonly struct Frustum
{
    private readonly Plane _left;
    private readonly Plane _right;
    private readonly Plane _bottom;
    private readonly Plane _top;
    private readonly Plane _near;
    private readonly Plane _far;

    public Frustum(in Matrix4x4 viewProjection)
    {
        // Vectors are rows here, so each clip coordinate is a dot product with a matrix column. A
        // point is inside where x, y and z lie between -w and w, hence the sums and differences
        // below.
        var columns = Matrix4x4.Transpose(viewProjection);
        var x = new Vector4(columns.M11, columns.M12, columns.M13, columns.M14);
        var y = new Vector4(columns.M21, columns.M22, columns.M23, columns.M24);
        var z = new Vector4(columns.M31, columns.M32, columns.M33, columns.M34);
        var w = new Vector4(columns.M41, columns.M42, columns.M43, columns.M44);
        _left = new(w + x);
        _right = new(w - x);
        _bottom = new(w + y);
        _top = new(w - y);
        _near = new(w + z);
        _far = new(w - z);
    }

    /// <summary>Conservative test: returns false only if the box is certainly outside.</summary>
    public bool Intersects(in Bounds bounds) =>
        IsInFront(_near, bounds)
        && IsInFront(_left, bounds)
        && IsInFront(_right, bounds)
        && IsInFront(_bottom, bounds)
        && IsInFront(_top, bounds)
        && IsInFront(_far, bounds);

    /// <summary>
    /// Tests the corner farthest along the normal. The planes need no normalizing, since only the
    /// sign counts and both terms scale alike.
    /// </summary>
    private static bool IsInFront(in Plane plane, in Bounds bounds) =>
        Plane.DotCoordinate(plane, bounds.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), bounds.Extents) >= 0;
}
