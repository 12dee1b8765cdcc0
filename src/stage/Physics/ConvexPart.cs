using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A convex world-space part of a collider: a rounded box, which includes spheres and capsules.</summary>
internal readonly struct ConvexPart : ISupportMappable
{
    /// <summary>Minimum penetration in metres that counts as an overlap rather than touching.</summary>
    private const float MinPenetration = 0.0001f;

    public readonly Vector3 Center;

    /// <summary>Half the size of the axis-aligned bounding box.</summary>
    public readonly Vector3 Extents;

    // Half axes of the box.
    private readonly Vector3 _x;
    private readonly Vector3 _y;
    private readonly Vector3 _z;
    private readonly float _radius;

    public ConvexPart(Vector3 center, Vector3 halfX, Vector3 halfY, Vector3 halfZ, float radius)
    {
        Center = center;
        (_x, _y, _z, _radius) = (halfX, halfY, halfZ, radius);
        Extents = Vector3.Abs(halfX) + Vector3.Abs(halfY) + Vector3.Abs(halfZ) + new Vector3(radius);
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 motion = direction;
        float x = Vector3.Dot(motion, _x),
            y = Vector3.Dot(motion, _y),
            z = Vector3.Dot(motion, _z);
        var corner = (x < 0 ? -_x : _x) + (y < 0 ? -_y : _y) + (z < 0 ? -_z : _z);
        if (_radius > 0)
            corner += motion * (_radius / MathF.Max(motion.Length(), float.Epsilon));
        result = corner;
    }

    public void GetCenter(out JVector point) => point = Vector3.Zero;

    /// <summary>Tests for an overlap with this part moved by <paramref name="offset"/>.</summary>
    public bool Overlaps(in ConvexPart other, Vector3 offset = default)
    {
        var between = other.Center - Center - offset;
        if (!IsWithin(between, Extents + other.Extents, MinPenetration))
            return false;
        return NarrowPhase.MprEpa(this, other, JQuaternion.Identity, between, out _, out _, out _, out var depth, float.MaxValue)
            && depth >= MinPenetration;
    }

    /// <summary>
    /// Tests for an overlap anywhere along the motion that ended at the current position, and returns the fraction at which it began.
    /// </summary>
    public bool OverlapsDuringSweep(in ConvexPart other, Vector3 motion, out float fraction)
    {
        fraction = 1;
        if (!Sweep(other, -motion, motion, out var first))
            return Overlaps(other);
        fraction = first.Fraction;
        var last = Sweep(other, default, -motion, out var back) ? 1 - back.Fraction : 1;
        return Overlaps(other, motion * ((fraction + last) / 2 - 1));
    }

    /// <summary>
    /// Sweeps from <paramref name="offset"/> along <paramref name="motion"/> to the first contact. The fraction is 0 for an initial
    /// overlap.
    /// </summary>
    public bool Sweep(in ConvexPart other, Vector3 offset, Vector3 motion, out Contact contact)
    {
        contact = default;
        var start = Center + offset;
        var reach = Extents + other.Extents + Vector3.Abs(motion) / 2;
        if (!IsWithin(other.Center - start - motion / 2, reach))
            return false;
        var hits = NarrowPhase.Sweep(
            this,
            other,
            JQuaternion.Identity,
            other.Center - start,
            -motion,
            out _,
            out var point,
            out var normal,
            out var fraction
        );
        contact = new(fraction, start + point + motion * fraction, -(Vector3)normal);
        return hits && fraction <= 1;
    }

    public Vector3 ClosestPoint(Vector3 point)
    {
        var isApart = NarrowPhase.Distance(
            this,
            SupportPrimitives.CreatePoint(),
            JQuaternion.Identity,
            point - Center,
            out var closest,
            out _,
            out _,
            out _
        );
        return isApart ? Center + closest : point;
    }

    /// <summary>Overlap test for two axis-aligned boxes, given the offset between their centres and the sum of their extents.</summary>
    public static bool IsWithin(Vector3 between, Vector3 reach, float minPenetration = 0)
    {
        var shared = reach - Vector3.Abs(between);
        return MathF.Min(shared.X, MathF.Min(shared.Y, shared.Z)) >= minPenetration;
    }
}
