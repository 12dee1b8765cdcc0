/*
 * Describes a capsule to Collider as one convex part: a segment along the transform's y axis plus
 * a radius.
 */
using System.Numerics;

namespace Stage;

/// <summary>A capsule along the y axis. The height includes the caps.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Center
    {
        get;
        set => Reshape(ref field, value);
    }
    public float Radius
    {
        get;
        set => Reshape(ref field, value);
    } = 0.5f;
    public float Height
    {
        get;
        set => Reshape(ref field, value);
    } = 1;

    private protected override void Build(in Matrix4x4 toWorld, List<ConvexPart> parts)
    {
        var up = toWorld.Y.AsVector3();
        var radius = Radius * MathF.Max(toWorld.X.AsVector3().Length(), toWorld.Z.AsVector3().Length());
        var length = up.Length();
        // Dividing by length cancels the scale in up: height 4, radius 0.5 and y scale 2 give 1.75
        // * 2 = 3.5. A height within the caps leaves a sphere.
        var half = length > 0 ? up * MathF.Max(Height / 2 - radius / length, 0) : default;
        parts.Add(new(Vector3.Transform(Center, toWorld), default, half, default, radius));
    }
}
