/*
 * Describes shapes as functions that can be nested: primitives return a closure over their
 * dimensions, and With, Without and Within wrap two fields in a new one through SmoothMin. Nothing
 * is evaluated until a point is passed in, and each evaluation runs through the whole nested tree.
 * NormalAt costs six such evaluations. The closures only read what they captured, which lets
 * SolidMesher sample them in parallel.
 */
namespace Talvo.Art.Modelling;

/// <summary>A signed distance field: the distance from a point to the surface, negative inside.</summary>
public delegate float Solid(Vector3 point);

/// <summary>Primitive distance fields and smooth boolean operations.</summary>
public static class Solids
{
    public static Solid Ellipsoid(Vector3 center, Vector3 radii) =>
        point =>
        {
            var offset = point - center;
            var scaled = (offset / radii).Length();
            var steepness = (offset / (radii * radii)).Length();
            // An estimate that is zero on the surface but not exact everywhere. With radii (2, 1,
            // 1), the point (4, 0, 0) gives 2 * (2 - 1) / 1 = 2. At the centre the quotient would
            // be 0 / 0, so the smallest radius is used.
            return steepness < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : scaled * (scaled - 1) / steepness;
        };

    public static Solid Ball(Vector3 center, float radius) => point => (point - center).Length() - radius;

    /// <summary>A capsule whose radius may taper from one end to the other.</summary>
    public static Solid Capsule(Vector3 from, Vector3 to, float fromRadius, float toRadius)
    {
        var along = to - from;
        // The lower limit avoids a division by zero if both ends coincide; t is then 0 and the
        // shape is a ball of fromRadius.
        var scale = 1 / MathF.Max(1e-9f, along.LengthSquared());
        return point =>
        {
            var t = Math.Clamp(Vector3.Dot(point - from, along) * scale, 0, 1);
            return (point - from - along * t).Length() - float.Lerp(fromRadius, toRadius, t);
        };
    }

    public static Solid Box(Vector3 center, Vector3 half, float rounding) =>
        point =>
        {
            // The box shrinks by the rounding and grows again below, so half is the outer size.
            // With half 1 and rounding 0.1, a point 1.5 along x gives 0.6 - 0.1 = 0.5.
            var outside = Vector3.Abs(point - center) - half + new Vector3(rounding);
            return Vector3.Max(outside, Vector3.Zero).Length()
                + MathF.Min(MathF.Max(outside.X, MathF.Max(outside.Y, outside.Z)), 0)
                - rounding;
        };

    extension(Solid solid)
    {
        /// <summary>Smooth union with the given blend width.</summary>
        public Solid With(Solid other, float blend) => point => SmoothMin(solid(point), other(point), blend);

        // Negating turns the minimum into a maximum of this field and the inverted other one.
        public Solid Without(Solid other, float blend) => point => -SmoothMin(-solid(point), other(point), blend);

        public Solid Within(Solid other, float blend) => point => -SmoothMin(-solid(point), -other(point), blend);

        /// <summary>The surface normal, from central differences.</summary>
        public Vector3 NormalAt(Vector3 point, float step)
        {
            var (x, y, z) = (Vector3.UnitX * step, Vector3.UnitY * step, Vector3.UnitZ * step);
            var slope = new Vector3(
                solid(point + x) - solid(point - x),
                solid(point + y) - solid(point - y),
                solid(point + z) - solid(point - z)
            );
            // The division by 2 * step is omitted because only the direction counts. A zero slope
            // cannot be normalized, so it yields up.
            return slope == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(slope);
        }
    }

    private static float SmoothMin(float a, float b, float blend)
    {
        if (blend <= 0)
            return MathF.Min(a, b);
        // Falls from 1 where both distances are equal to 0 where they differ by blend or more.
        // With a = b = 0 and blend 0.2, the result is -0.05, which fills the seam.
        var overlap = MathF.Max(blend - MathF.Abs(a - b), 0) / blend;
        return MathF.Min(a, b) - overlap * overlap * blend * 0.25f;
    }
}
