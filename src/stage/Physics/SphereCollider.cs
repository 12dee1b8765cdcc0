using System.Numerics;

namespace Stage;

/// <summary>Under non-uniform scale it stays a sphere and uses the largest axis.</summary>
public sealed class SphereCollider : Collider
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

    private protected override void Build(in Matrix4x4 toWorld, List<ConvexPart> parts)
    {
        var scale = MathF.Max(toWorld.X.AsVector3().Length(), MathF.Max(toWorld.Y.AsVector3().Length(), toWorld.Z.AsVector3().Length()));
        parts.Add(new(Vector3.Transform(Center, toWorld), default, default, default, Radius * scale));
    }
}
