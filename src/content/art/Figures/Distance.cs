/*
 * Measures signed distances, below 0 inside a solid, and combines them. The shapes come from the
 * From functions; Merge joins two of them, and Cut and Keep are Merge with the signs turned.
 */
using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>Distances from simple solids, and the ways to merge and cut them softly.</summary>
public static class Distance
{
    public static float FromEllipsoid(Vector3 point, Vector3 center, Vector3 radii)
    {
        point -= center;
        var inner = (point / radii).Length();
        var slope = (point / (radii * radii)).Length();
        // With equal radii this is exact: 0.3 from the centre of a ball of radius 0.1 gives 0.2.
        // At the centre it would be 0 / 0, so the smallest radius serves as the depth.
        return slope < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : inner * (inner - 1) / slope;
    }

    public static float FromCapsule(Vector3 point, Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        var axis = to - from;
        // The lower bound avoids 0 / 0 when both ends coincide; along is then 0 and the shape a
        // ball of radiusFrom.
        var along = Math.Clamp(Vector3.Dot(point - from, axis) / MathF.Max(1e-9f, axis.LengthSquared()), 0, 1);
        return (point - from - axis * along).Length() - float.Lerp(radiusFrom, radiusTo, along);
    }

    /// <summary>A capsule whose depth along z is a fraction of its width.</summary>
    public static float FromFlatCapsule(Vector3 point, Vector3 from, Vector3 to, float radiusFrom, float radiusTo, float depth)
    {
        point.Z /= depth;
        from.Z /= depth;
        to.Z /= depth;
        // Dividing Z by a depth below 1 stretches distances along it, so the result is scaled down
        // again.
        return FromCapsule(point, from, to, radiusFrom, radiusTo) * MathF.Min(1, depth);
    }

    public static float FromBox(Vector3 point, Vector3 center, Vector3 half, float rounding)
    {
        // Shrinking the box by the rounding and growing it again below keeps half as its outer
        // size.
        var beyond = Vector3.Abs(point - center) - half + new Vector3(rounding);
        var inside = MathF.Min(MathF.Max(beyond.X, MathF.Max(beyond.Y, beyond.Z)), 0);
        return Vector3.Max(beyond, Vector3.Zero).Length() + inside - rounding;
    }

    /// <summary>Both solids, their seam filled as by a thumb of this radius.</summary>
    public static float Merge(float a, float b, float radius)
    {
        // If a equals b, the result lies a quarter of the radius below both; once they differ by
        // the radius or more, it is the plain minimum. The radius must be above 0.
        var overlap = MathF.Max(radius - MathF.Abs(a - b), 0) / radius;
        return MathF.Min(a, b) - overlap * overlap * radius * 0.25f;
    }

    public static float Cut(float solid, float tool, float radius) => -Merge(-solid, tool, radius);

    /// <summary>
    /// What stays is the part of the solid where limit is below 0.
    /// </summary>
    public static float Keep(float solid, float limit, float radius) => -Merge(-solid, -limit, radius);
}
