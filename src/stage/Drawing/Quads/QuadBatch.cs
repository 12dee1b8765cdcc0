using System.Numerics;

namespace Stage;

/// <summary>Collects quads into one mesh. The vertex order is bottom left, top left, top right, bottom right.</summary>
internal sealed class QuadBatch
{
    private int _quads;
    private bool _isChanged;

    /// <summary>Local-to-world matrix applied to the quads added next.</summary>
    public Matrix4x4 LocalToWorld { get; set; } = Matrix4x4.Identity;

    /// <summary>Multiplies the alpha of the quads added next.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The camera's local-to-world matrix, for billboards.</summary>
    public Matrix4x4 Camera { get; private set; } = Matrix4x4.Identity;

    public Mesh Mesh { get; } = new() { Name = "Quads" };

    /// <summary>Uniform values shared by all renderers in the batch.</summary>
    public ShaderValues Values { get; } = new();

    /// <param name="first">The renderer whose texture and overrides the whole batch uses.</param>
    public void Begin(QuadRenderer first, in Matrix4x4 camera)
    {
        Values.CopyFrom(first.OverridesIfAny);
        if (first.TextureOverride is { } texture)
            Values.Set(Material.MainTextureId, texture);
        Camera = camera;
        _quads = 0;
        _isChanged = false;
    }

    /// <param name="uv2">Second texture coordinates, for extra per-quad shader data.</param>
    public void Add(Vector3 bottomLeft, Vector3 topLeft, Vector3 topRight, Vector3 bottomRight, Rect uv, Color color, Rect uv2 = default)
    {
        var vertex = _quads++ * 4;
        if (vertex == Mesh.RawVertices.Length)
            Grow();
        color = color with { A = color.A * Opacity };
        SetVertex(vertex, bottomLeft, color, new(uv.X, uv.Y), new(uv2.X, uv2.Y));
        SetVertex(vertex + 1, topLeft, color, new(uv.X, uv.Y + uv.Height), new(uv2.X, uv2.Y + uv2.Height));
        SetVertex(vertex + 2, topRight, color, new(uv.X + uv.Width, uv.Y + uv.Height), new(uv2.X + uv2.Width, uv2.Y + uv2.Height));
        SetVertex(vertex + 3, bottomRight, color, new(uv.X + uv.Width, uv.Y), new(uv2.X + uv2.Width, uv2.Y));
    }

    /// <summary>Marks the mesh for upload only if a quad changed since the last frame.</summary>
    public void End()
    {
        if (!_isChanged && Mesh.VertexCount == _quads * 4)
            return;
        Mesh.VertexCount = _quads * 4;
        Mesh.IndexCount = _quads * 6;
        Mesh.MarkChanged();
    }

    private void SetVertex(int vertex, Vector3 position, Color color, Vector2 uv, Vector2 uv2)
    {
        position = Vector3.Transform(position, LocalToWorld);
        if (
            Mesh.RawVertices[vertex] == position
            && Mesh.RawUvs[vertex] == uv
            && Mesh.RawColors[vertex] == color
            && Mesh.RawUvs2[vertex] == uv2
        )
            return;
        Mesh.RawVertices[vertex] = position;
        Mesh.RawUvs[vertex] = uv;
        Mesh.RawColors[vertex] = color;
        Mesh.RawUvs2[vertex] = uv2;
        _isChanged = true;
    }

    private void Grow()
    {
        var vertices = Math.Max(64, Mesh.RawVertices.Length * 2);
        Array.Resize(ref Mesh.RawVertices, vertices);
        Array.Resize(ref Mesh.RawUvs, vertices);
        Array.Resize(ref Mesh.RawColors, vertices);
        Array.Resize(ref Mesh.RawUvs2, vertices);
        var known = Mesh.RawTriangles.Length;
        Array.Resize(ref Mesh.RawTriangles, vertices / 4 * 6);
        for (var index = known; index < Mesh.RawTriangles.Length; index++)
            Mesh.RawTriangles[index] = index / 6 * 4 + TwoTriangles[index % 6];
        _isChanged = true;
    }

    private static ReadOnlySpan<int> TwoTriangles => [0, 3, 2, 0, 2, 1];
}
