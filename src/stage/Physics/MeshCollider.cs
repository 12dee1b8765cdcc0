using System.Numerics;

namespace Stage;

/// <summary>A triangle mesh collider. Keep the mesh coarse: every triangle is tested.</summary>
public sealed class MeshCollider : Collider
{
    public Mesh? Mesh
    {
        get;
        set => Reshape(ref field, value);
    }

    private protected override void Build(in Matrix4x4 toWorld, List<ConvexPart> parts)
    {
        if (!Mesh.Exists())
            return;
        var isMirrored = toWorld.GetDeterminant() < 0;
        var (vertices, triangles) = (Mesh.RawVertices, Mesh.RawTriangles);
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var a = Vector3.Transform(vertices[triangles[i]], toWorld);
            var b = Vector3.Transform(vertices[triangles[i + 1]], toWorld);
            var c = Vector3.Transform(vertices[triangles[i + 2]], toWorld);
            parts.Add(isMirrored ? new(a, c, b) : new(a, b, c));
        }
    }
}
