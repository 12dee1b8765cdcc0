using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>A body given by its distance: how far a point lies outside the surface, below 0 inside.</summary>
public delegate float Shape(Vector3 point);

public static class Shapes
{
    /// <summary>The direction away from the surface at a point.</summary>
    public static Vector3 Outward(this Shape shape, Vector3 point, float step = 0.003f)
    {
        var x = new Vector3(step, 0, 0);
        var y = new Vector3(0, step, 0);
        var z = new Vector3(0, 0, step);
        var slope = new Vector3(
            shape(point + x) - shape(point - x),
            shape(point + y) - shape(point - y),
            shape(point + z) - shape(point - z)
        );
        return slope.LengthSquared() < 1e-16f ? Vector3.UnitY : Vector3.Normalize(slope);
    }

    /// <summary>The point of the surface nearest to one that already lies close to it.</summary>
    public static Vector3 Settle(this Shape shape, Vector3 point, float reach)
    {
        for (var i = 0; i < 3; i++)
            point -= shape.Outward(point) * Math.Clamp(shape(point), -reach, reach);
        return point;
    }
}
