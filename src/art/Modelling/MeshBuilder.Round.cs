/*
 * Makes round shapes as grids of vertices: rings around the y axis for lathes and balls, and rings
 * around a path for tubes. Each ring repeats its first position at the end, because AddGrid
 * expects one vertex more than there are segments. The grids get no end caps, so a lathe closes
 * only where its profile reaches radius 0, and a tube stays open.
 */
namespace Talvo.Art.Modelling;

public sealed partial class MeshBuilder
{
    /// <summary>Revolves a profile of (radius, height) points, bottom first, around the y axis.</summary>
    /// <param name="isFaceted">Gives the profile hard edges instead of smooth normals.</param>
    /// <param name="firstAngle">In degrees; 45 aligns a four-segment shape with the axes.</param>
    public void AddLathe(ReadOnlySpan<Vector2> profile, int segments, Color color, bool isFaceted = false, float firstAngle = 0)
    {
        if (!isFaceted)
        {
            AddLatheStrip(profile, segments, color, firstAngle);
            return;
        }
        // Each pair of neighbouring points becomes its own strip, so inner points are added twice
        // with different normals. Four points give three strips.
        for (var step = 0; step < profile.Length - 1; step++)
            AddLatheStrip(profile.Slice(step, 2), segments, color, firstAngle);
    }

    private void AddLatheStrip(ReadOnlySpan<Vector2> profile, int segments, Color color, float firstAngle)
    {
        var first = Vertices.Count;
        for (var step = 0; step < profile.Length; step++)
        {
            // Spans both neighbours of the point, which averages the slopes for smooth shading; at
            // the ends it uses the one neighbour there is.
            var along = profile[Math.Min(step + 1, profile.Length - 1)] - profile[Math.Max(step - 1, 0)];
            for (var segment = 0; segment <= segments; segment++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(firstAngle) + segment * MathF.Tau / segments);
                var (radius, height) = (profile[step].X, profile[step].Y);
                // The normal is the profile's direction turned by 90 degrees: a profile going up
                // faces outwards, one going inwards faces up. Reversing the order of the points
                // therefore flips the surface. Its length is not one.
                AddVertex(new(radius * cos, height, radius * sin), new(along.Y * cos, -along.X, along.Y * sin), color);
            }
        }
        AddGrid(first, segments, profile.Length - 1);
    }

    /// <summary>
    /// Rings run from the bottom pole to the top one.
    /// </summary>
    public void AddBall(Vector3 center, Vector3 radii, Color color, int segments = 12, int rings = 8)
    {
        var first = Vertices.Count;
        for (var ring = 0; ring <= rings; ring++)
        for (var segment = 0; segment <= segments; segment++)
        {
            var (sin, cos) = MathF.SinCos(segment * MathF.Tau / segments);
            var (height, width) = MathF.SinCos(MathF.PI * (ring / (float)rings - 0.5f));
            var direction = new Vector3(width * cos, height, width * sin);
            // Dividing by the radii keeps the normals perpendicular to a stretched ball. With
            // radii (2, 1, 1), the direction (0.71, 0.71, 0) gives a normal in proportion to (1,
            // 2, 0). No radius may be zero.
            AddVertex(center + direction * radii, direction / radii, color);
        }
        AddGrid(first, segments, rings);
    }

    /// <summary>Adds a tube along points; <paramref name="radiusAt"/> receives the position along it from 0 to 1.</summary>
    public void AddTube(ReadOnlySpan<Vector3> points, Func<float, float> radiusAt, int segments, Color color)
    {
        var first = Vertices.Count;
        for (var step = 0; step < points.Length; step++)
        {
            var along = points[Math.Min(step + 1, points.Length - 1)] - points[Math.Max(step - 1, 0)];
            // The slight z tilt keeps the cross product from vanishing on a vertical path. A path
            // along (0, 1, 0.01) itself, or a point whose neighbours coincide, would give NaN.
            var side = Vector3.Normalize(Vector3.Cross(new(0, 1, 0.01f), along));
            var up = Vector3.Normalize(Vector3.Cross(along, side));
            // At least two points are needed, since a single one would divide zero by zero here.
            var radius = radiusAt(step / (points.Length - 1f));
            for (var segment = 0; segment <= segments; segment++)
            {
                var (sin, cos) = MathF.SinCos(segment * MathF.Tau / segments);
                var normal = side * cos + up * sin;
                AddVertex(points[step] + normal * radius, normal, color);
            }
        }
        AddGrid(first, segments, points.Length - 1);
    }
}
